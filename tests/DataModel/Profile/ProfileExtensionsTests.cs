using RuvAzor.Data;

namespace DataModelTests.Profile;

public class ProfileExtensionsTests
{
    [Theory]
    [InlineData(20, -50, 0)]
    [InlineData(20, 5, 25)]
    [InlineData(int.MaxValue, 1, int.MaxValue)]
    public void Amounts_stay_between_nothing_and_the_most_a_purse_holds(int amount, int delta, int expected)
    {
        var progress = new ProfileProgress();
        Assert.Equal(0, progress.GetResource(ResourceType.Exp));
        Assert.Empty(progress.Resources);
        progress.ChangeResource(ResourceType.Exp, amount);
        Assert.Equal(expected, progress.ChangeResource(ResourceType.Exp, delta));
        Assert.Equal(expected, progress.GetResource(ResourceType.Exp));
    }

    [Fact]
    public void The_highest_rating_stays_when_the_rating_falls()
    {
        var progress = new ProfileProgress { HighestRating = 950 };
        progress.ChangeResource(ResourceType.Rating, 900);
        Assert.Equal(950, progress.HighestRating);
        progress.ChangeResource(ResourceType.Rating, 100);
        progress.ChangeResource(ResourceType.Rating, -300);
        Assert.Equal(1000, progress.HighestRating);
    }

    [Fact]
    public void Improvements_that_were_never_gained_are_zero()
    {
        var progress = new ProfileProgress { Upgrades = [1, 2] };
        Assert.Equal(2, progress.GetUpgrade(PlayerImprovementType.TimeSec));
        Assert.Equal(0, progress.GetUpgrade(PlayerImprovementType.ChestDist));
    }

    [Fact]
    public void Equal_rewards_are_summed_up_in_entries_of_their_own()
    {
        var coins = new RewardInfo { Type = RewardType.SoftCurrency, Amount = 10 };
        var rewards = new RewardList(
            RewardSourceType.Chest,
            coins,
            new RewardInfo { Type = RewardType.SoftCurrency, Amount = 5 },
            new RewardInfo { Type = RewardType.Creature, DataRef = 7, Amount = 1 },
            new RewardInfo { Type = RewardType.Creature, DataRef = 8, Amount = 2 });
        Assert.Equal("[#SoftCurrency data=#0 x15],[#Creature data=#7 x1],[#Creature data=#8 x2]", rewards.ToString());
        Assert.Equal(10, coins.Amount);
        Assert.Equal(1, rewards.GetAmount(RewardType.Creature));
        Assert.Equal(0, rewards.GetAmount(RewardType.Exp));
    }

    [Theory]
    [InlineData(CreatureCollectionState.Collected, 2, 3)]
    [InlineData(CreatureCollectionState.Collected, 30, 5)]
    [InlineData(CreatureCollectionState.NotCollected, 1, 4)]
    public void The_next_level_takes_as_many_creatures_as_its_row_says(CreatureCollectionState state, int level, int expected)
    {
        var data = new FullClientData
        {
            Creatures = { [9] = new CreatureData { DataId = 9, BaseLevel = 4, Rarity = CreatureRarityType.Epic } },
            CreatureLevels = [.. Enumerable.Range(1, 5).Select(x => new CreatureLevelData { Epic = new() { Creatures = x } })],
        };
        var creature = new CollectedCreatureInfo { DataRef = 9, Level = level, CollectionState = state };
        Assert.Equal(expected, creature.CalcNextLevelCount(data));
        creature.DataRef = 10;
        Assert.Equal(1, creature.CalcNextLevelCount(data));
    }
}
