/*
 * Describes the quest of catching a number of creatures of one rarity. GenerateParameters adds a
 * rarity drawn from the list to the count that QuestData draws, and availability stays with the
 * base, which refuses no player.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Quests;

[BinSerializable("0afbe97c-0e02-4573-b690-a13289213fa9")]
public class CatchXCreaturesOfYRarityData : QuestData
{
    public override QuestType QuestType => QuestType.CatchXCreaturesOfYRarity;

    /// <summary>One of them is drawn; none stands for any.</summary>
    public CreatureRarityType[] Rarities { get; set; } = [];

    public override QuestParam[] GenerateParameters(IQuestGeneratedParamsCtx ctx) =>
        [.. base.GenerateParameters(ctx), new(QuestParamsType.CreatureRarity, (long)Rarities.RandomItem(ctx.Rand))];

    protected override void Fields(FieldStream f)
    {
        // The count range precedes the rarities in the stream.
        base.Fields(f);
        Rarities = f.Enums(Rarities) ?? [];
    }
}
