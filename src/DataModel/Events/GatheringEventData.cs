/*
 * Describes a gathering event and decides whether it runs for a player. Prepare turns the stored
 * Stages and Conditions into lookup stages and one parent condition; it runs after a stream read
 * or through CalculateValues, and has to run before the queries. IsActive then checks the
 * schedule, level and conditions and picks a resource id per stage. CheckSlots and GetResource
 * later use those ids against the same stages, matched by index.
 */
using System.Diagnostics.CodeAnalysis;
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A timed event: the player gathers resources stage by stage. The lobby announces when it runs.</summary>
public class GatheringEventData : Record, IGameDataItem, IPrefabSettingsRef, ICalculatedValuesHolder
{
    private const int MinPlayerLevel = 2;
    /// <summary>
    /// Parallel to Stages: index i here is built from Stages[i]. It stays empty until Prepare has
    /// run.
    /// </summary>
    private GatheringStage[] stages = [];
    /// <summary>
    /// Null when the event has no conditions, which lets it pass.
    /// </summary>
    private ICondition? parentCondition;

    [PrimaryKey]
    public long DataId { get; set; }

    public MapLayerType? MapWorld { get; set; }

    public string PrefabName { get; set; } = "";

    /// <summary>The resource whose amount the event shows.</summary>
    public ResourceType? TrackingResource { get; set; }

    public ConditionData[] Conditions { get; set; } = [];

    public GatheringEventSlotData[] Stages { get; set; } = [];

    public GatheringEventStartResData? StartResources { get; set; }

    public bool IsNeedUIMarker { get; set; }

    public bool IsItemReward { get; set; }

    /// <summary>All players gather together.</summary>
    public bool IsCooperativeEvent { get; set; }

    [JsonIgnore]
    public bool AvailableToPlayer => true;

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescriptionSlot1Short { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescriptionSlot2Short { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescriptionFull { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocBattle { get; set; } = "";

    /// <summary>
    /// Both ends count as running. An event that starts at 10:00 with a duration of 2 hours is
    /// active from 10:00 up to and including 12:00.
    /// </summary>
    public static bool IsTimeReach(GameEventInfo eventInfo, long utcTicks)
    {
        long start = eventInfo.StartDateUtc.Ticks;
        return start <= utcTicks && utcTicks <= start + eventInfo.DurationHours * TimeSpan.TicksPerHour;
    }

    public void CalculateValues(FullClientData data) => Prepare();

    /// <summary>
    /// Whether the event runs for the player now, and if so the resource that each stage asks for: 0 where none is open to the player.
    /// </summary>
    public bool IsActive(
        ILogicConditionCtx context,
        [NotNullWhen(true)] out GameEventInfo? eventInfo,
        [NotNullWhen(true)] out long[]? slotResourcesDataRefs)
    {
        // Set first because the early return leaves it untouched. The eventInfo may be non-null
        // even when the result is false, so callers should go by the result.
        slotResourcesDataRefs = null;
        // The lookup comes first since the time check needs its eventInfo. Comparing with false
        // lets a null parentCondition pass.
        if (!context.RemoteGameData.GameEvents.TryGetValue(DataId, out eventInfo)
            || context.PlayerLevel < MinPlayerLevel
            || !IsTimeReach(eventInfo, context.UtcNowTicks)
            || parentCondition?.IsTrue(context) == false)
        {
            return false;
        }

        // One id per stage, in stage order. With three stages of which the second is closed, the
        // result looks like 7, 0, 4.
        slotResourcesDataRefs = Array.ConvertAll(stages, x => x.FirstOpen(context));
        return true;
    }

    /// <summary>Whether what a player was asked for still fits the event.</summary>
    public bool CheckSlots(PlayerEventInfo eventData) =>
        eventData.SlotResourcesDataRefs is { } chosen
        && chosen.Length == stages.Length
        && chosen.Zip(stages).All(x => x.Second.Resources.ContainsKey(x.First));

    /// <summary>
    /// Throws when the index or id is unknown. That includes the 0 of a closed stage, because
    /// resource ids are above 0.
    /// </summary>
    public GatheringEventSlotResourcesData GetResource(int stageIndex, long dataRef) => stages[stageIndex].Resources[dataRef];

    public override string ToString() => $"[DataId=#{DataId}";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        MapWorld = f.Optional(MapWorld, static (s, x) => s.Enum(x));
        PrefabName = f.Text(PrefabName);
        TrackingResource = f.Optional(TrackingResource, static (s, x) => s.ResourceType(x));
        Conditions = f.Array(Conditions) ?? [];
        Stages = f.Array(Stages) ?? [];
        StartResources = f.Record(StartResources);
        IsNeedUIMarker = f.Bool(IsNeedUIMarker);
        IsItemReward = f.Bool(IsItemReward);
        IsCooperativeEvent = f.Bool(IsCooperativeEvent);
        // The derived fields are not in the stream, so they are rebuilt once Stages and Conditions
        // have been read.
        if (f.IsReading)
            Prepare();
    }

    private void Prepare()
    {
        // An event without stages is rejected at load and not later during play.
        if (Stages.IsEmpty())
            throw new ArgumentOutOfRangeException(null, $"Event '{DataId}' Stages is empty");
        // The GatheringStage constructor also throws on ids of 0 or less and on duplicates within
        // a stage.
        stages = Array.ConvertAll(Stages, x => new GatheringStage(DataId, x));
        parentCondition = Conditions.NotEmpty() ? ConditionsFactory.Create(Conditions) : null;
    }
}
