using RuvAzor.Data;

namespace DataModelTests.Creatures;

public class CreatureDataTests
{
    private const long PresetId = 7;

    private static readonly FullClientData Data = new()
    {
        Settings = new()
        {
            MaxCreatureLevel = 2,
            MaxCreatureStars = 1,
            BattleBalancer = new() { Health = 0.5f, Damage = 1, Resist = 0.1f, Critical = 2, Armor = 0.25f },
        },
    };

    [Theory]
    [InlineData(100, 10, 1, 110)]
    [InlineData(100, 10, 2, 121)]
    [InlineData(100, 10, 3, 133)]
    [InlineData(100, 10, 4, 100)] // the preset knows three stars
    [InlineData(100, 10, 0, 100)]
    [InlineData(125, 10, 1, 137)] // halves go to the even neighbour
    [InlineData(135, 10, 1, 149)]
    [InlineData(100, -10, 1, 100)]
    public void Every_star_raises_a_stat_by_the_bonus_of_the_star_count(int health, float percent, int stars, int expected)
    {
        var creature = new CreatureData { Health = [health], StarRatingPresetId = PresetId };
        Assert.Equal(expected, creature.GetStats(Presets(percent), CreatureStatsType.Health, 1, stars));
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(1, 10)]
    [InlineData(2, 20)]
    [InlineData(3, 30)]
    [InlineData(9, 30)]
    [InlineData(-1, 30)]
    public void A_level_past_the_table_has_its_last_value(int level, int expected)
    {
        var creature = new CreatureData { Armor = [10, 20, 30] };
        Assert.Equal(expected, creature.GetStats(new(), CreatureStatsType.Armor, level, 5));
        Assert.Equal(0, creature.GetStats(new(), CreatureStatsType.Damage, level, 5));
    }

    [Fact]
    public void Power_is_no_stat_of_its_own()
    {
        Assert.Throws<ArgumentOutOfRangeException>(() => new CreatureData().GetStats(CreatureStatsType.Power));
        Assert.Throws<ArgumentOutOfRangeException>(() => new CreatureStarRatingPresetSettings().GetBonusPercent(CreatureStatsType.Power));
    }

    [Fact]
    public void Battle_power_weighs_the_stats_of_every_level_and_star_count()
    {
        var creature = new CreatureData
        {
            BaseLevel = 4,
            Health = [11, 21],
            Damage = [3],
            Resist = [9],
            Critical = [1],
            Armor = [2],
            BasicAbility = new(),
            UltimateAbility = new(),
            StarRatingPresetId = PresetId,
        };
        Data.CreatureStarRatingPresetsSettings = Presets(100);
        creature.CalculateValues(Data);

        Assert.Equal([[11, 20], [16, 30]], creature.BattlePower.Select(x => x.StarsBattlePower));
        Assert.Equal(4, creature.NeedLevel);
        Assert.Equal(CreatureAbilityType.Ultimate, creature.UltimateAbility.Type);
        Assert.Equal(30, creature.GetBattlePower(99, 99, []));
    }

    [Theory]
    [InlineData(11, new int[0], 100)]
    [InlineData(11, new[] { 1, 1, 1 }, 100)]
    [InlineData(11, new[] { 11 }, 120)]
    [InlineData(11, new[] { 6, 11 }, 110)] // the second ability adds nothing
    [InlineData(11, new[] { 6, 1, 11 }, 115)] // there is no third one
    [InlineData(1, new[] { 5, 5, 5 }, 100)]
    public void Abilities_add_their_share_of_battle_power(int numUpgrades, int[] levels, int expected)
    {
        var creature = new CreatureData
        {
            NumUpgrades = numUpgrades,
            BattlePower = [new() { StarsBattlePower = [100] }],
            BasicAbility = new() { MaxBattlePowerIncreasePercent = 20 },
            AdditionalAbility = new(),
            UltimateAbility = new() { MaxBattlePowerIncreasePercent = 5 },
        };
        Assert.Equal(expected, creature.GetBattlePower(1, 0, levels));
    }

    [Theory]
    [InlineData(2, 0, false)]
    [InlineData(3, 1, false)]
    [InlineData(7, 1, false)]
    [InlineData(8, 2, true)]
    public void Catching_by_hand_opens_automatic_catching(int count, int level, bool isHighest)
    {
        var creature = new CreatureData { AutoCatchingAmount = [3, 5] };
        Assert.Equal(level, creature.GetAutoCatchingLevel(count));
        Assert.Equal(isHighest, creature.IsAutoCatchingMaxLevel(count));
    }

    private static CreatureStarRatingPresetsSettings Presets(float percent)
    {
        CreatureStarRatingPresetSettings[] stars =
        [
            .. Enumerable.Range(1, 3).Select(x => new CreatureStarRatingPresetSettings
            {
                Stars = x, HealthBonusPercent = percent, DamageBonusPercent = percent,
            }),
        ];
        var result = new CreatureStarRatingPresetsSettings { Data = [new() { DataId = PresetId, Settings = stars }] };
        result.CalculateValues(new());
        return result;
    }
}
