/*
 * Describes the quest of using a number of one item while catching. GenerateParameters puts the
 * count from the base first and then the drawn resource type, which needs no cast to long, unlike
 * the rarities of other kinds.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Quests;

[BinSerializable("bec83cc0-fb3f-4db2-af06-fc77f0e8f99f")]
public class UseXItemsYNameInCatchingData : QuestData
{
    public override QuestType QuestType => QuestType.UseXItemsYNameInCatching;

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
