namespace RuvAzor.Data;

/// <summary>The resources that one stage of a gathering event may ask for, ready for lookups.</summary>
internal sealed class GatheringStage
{
    private readonly List<(long DataId, ICondition? Condition)> choices = [];

    public GatheringStage(long eventId, GatheringEventSlotData stage)
    {
        for (int i = 0; i < stage.Resources.Length; i++)
        {
            var resource = stage.Resources[i];
            if (resource.DataId <= 0)
                throw new ArgumentOutOfRangeException(null, $"Event '{eventId}' Slot {i} contains resource with DataId <= 0");
            if (!Resources.TryAdd(resource.DataId, resource))
            {
                throw new ArgumentOutOfRangeException(
                    null, $"Event '{eventId}' Slot {i} contains duplicated resources {resource.DataId}");
            }

            choices.Add((resource.DataId, resource.Conditions.NotEmpty() ? ConditionsFactory.Create(resource.Conditions) : null));
        }
    }

    public Dictionary<long, GatheringEventSlotResourcesData> Resources { get; } = [];

    /// <summary>0 when the player may gather none of them.</summary>
    public long FirstOpen(ILogicConditionCtx context) =>
        choices.Find(x => x.Condition?.IsTrue(context) != false).DataId;
}
