/*
 * Describes the quest of opening a number of chests of one rarity. GenerateParameters draws the
 * count in the base first and then the rarity, both from the context's random source, so their
 * order affects a seeded result.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Quests;

[BinSerializable("e835c98a-ad6f-45e4-aaf4-401a34b61849")]
public class OpenXChestsOfYRarityData : QuestData
{
    public override QuestType QuestType => QuestType.OpenXChestsOfYRarity;

    /// <summary>One of them is drawn; none stands for any.</summary>
    public ChestRarityType[] Rarities { get; set; } = [];

    public override QuestParam[] GenerateParameters(IQuestGeneratedParamsCtx ctx) =>
        [.. base.GenerateParameters(ctx), new(QuestParamsType.ChestRarity, (long)Rarities.RandomItem(ctx.Rand))];

    protected override void Fields(FieldStream f)
    {
        // The count range precedes the rarities in the stream.
        base.Fields(f);
        Rarities = f.Enums(Rarities) ?? [];
    }
}
