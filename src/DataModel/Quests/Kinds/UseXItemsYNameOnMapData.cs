/*
 * Describes the quest of using a number of one item on the map. It differs from
 * UseXItemsYNameInCatchingData only in its quest type and serialization id; the parameters and the
 * field order are the same.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Quests;

[BinSerializable("0f1b20e1-9a45-4843-aa09-6c354378d93f")]
public class UseXItemsYNameOnMapData : QuestData
{
    public override QuestType QuestType => QuestType.UseXItemsYNameOnMap;

    /// <summary>One of them is drawn.</summary>
    public ResourceType[] Types { get; set; } = [];

    public override QuestParam[] GenerateParameters(IQuestGeneratedParamsCtx ctx) =>
        [.. base.GenerateParameters(ctx), new(QuestParamsType.ResourceType, Types.RandomItem(ctx.Rand))];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        Types = f.ResourceTypes(Types) ?? [];
    }
}
