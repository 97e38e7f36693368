/*
 * Describes the quest of taming new species of one rarity. CanBeGivenOut runs without knowing what
 * GenerateParameters will draw, so it tests the worst case: with a count of 2 to 5, each rarity
 * reported by the context needs 5 untamed species, and 4 in one of them refuses the quest.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Quests;

[BinSerializable("3046c514-476a-44c5-bd02-ad3efab58b26")]
public class TameXCreaturesOfYRarityData : QuestData
{
    public override QuestType QuestType => QuestType.TameXCreaturesOfYRarity;

    /// <summary>One of them is drawn; none stands for any.</summary>
    public CreatureRarityType[] Rarities { get; set; } = [];

    /// <summary>Enough species must be left for the largest target.</summary>
    public override bool CanBeGivenOut(IQuestGeneratedParamsCtx ctx) =>
        Rarities.IsEmpty()
            ? ctx.GetAllUntamedCount() >= Count.max
            : ctx.GetUntamedCount(Rarities).All(x => x.Count >= Count.max);

    public override QuestParam[] GenerateParameters(IQuestGeneratedParamsCtx ctx) =>
        [.. base.GenerateParameters(ctx), new(QuestParamsType.CreatureRarity, (long)Rarities.RandomItem(ctx.Rand))];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        Rarities = f.Enums(Rarities) ?? [];
    }
}
