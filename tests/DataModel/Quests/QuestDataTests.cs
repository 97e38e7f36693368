using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Data.Quests;

namespace DataModelTests.Quests;

public class QuestDataTests
{
    [Theory]
    [InlineData("CatchXCreaturesOfYRarity", "'Rarities': ['Epic']", "[Count=4][CreatureRarity=3]")]
    [InlineData("CatchXCreaturesOfYRarity", "'Rarities': null", "[Count=4][CreatureRarity=]")]
    [InlineData(" OpenXChestsOfYRarity ", "'Rarities': ['Legendary']", "[Count=4][ChestRarity=4]")]
    [InlineData("TameXCreaturesOfYRarity", "'Rarities': ['Rare']", "[Count=4][CreatureRarity=2]")]
    [InlineData("UseXItemsYNameOnMap", "'Types': ['Amulet']", "[Count=4][ResourceType=Amulet]")]
    [InlineData("UseXItemsYNameInCatching", "'Types': []", "[Count=4][ResourceType=]")]
    [InlineData("WinXBattles", "", "[Count=4]")]
    [InlineData("WalkXMeters", "", "[Count=4]")]
    [InlineData("WinXDuels", "", "[Count=4]")]
    public void Every_kind_draws_its_own_parameters(string kind, string members, string parameters)
    {
        var quest = JsonConvert.DeserializeObject<QuestData>($"{{ 'Type': '{kind}', 'Count': 4, {members} }}")!;
        Assert.Equal(kind.Trim(), quest.QuestType.ToString());
        Assert.Equal(parameters, string.Concat(quest.GenerateParameters(new Player(0))));

        string json = JsonConvert.SerializeObject(quest);
        Assert.DoesNotContain("QuestType", json, StringComparison.Ordinal);
        Assert.IsType(quest.GetType(), JsonConvert.DeserializeObject<QuestData>(json));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void Taming_needs_enough_species_for_the_largest_target(int untamed, bool possible)
    {
        var anyRarity = new TameXCreaturesOfYRarityData { Count = new Range(1, 4) };
        var twoRarities = new TameXCreaturesOfYRarityData
        {
            Count = new Range(1, 4),
            Rarities = [CreatureRarityType.Common, CreatureRarityType.Rare],
        };
        Assert.Equal(possible, anyRarity.CanBeGivenOut(new Player(untamed)));
        Assert.Equal(possible, twoRarities.CanBeGivenOut(new Player(untamed)));
    }

    private sealed class Player(int untamed) : IQuestGeneratedParamsCtx
    {
        public Random Rand { get; } = new(1);

        public int GetCreatureLevel(long dataRef) => 0;

        public IEnumerable<MaxLevelRarity> GetMaxLevels(CreatureRarityType[] rarities) => [];

        public IEnumerable<UntamedCountByRarity> GetUntamedCount(CreatureRarityType[] rarities) =>
            rarities.Select((x, i) => new UntamedCountByRarity { crType = x, Count = i == 0 ? 100 : untamed });

        public int GetAllUntamedCount() => untamed;
    }
}
