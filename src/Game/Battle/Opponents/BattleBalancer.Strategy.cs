using OrvikClient.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <content>How boldly the enemy uses ultimate abilities.</content>
public sealed partial class BattleBalancer
{
    private static BattleParameters Rules => GlobalSettings.S.BattleParameters;

    /// <summary>In the arena: kind at first, then the harder the more the player wins.</summary>
    /// <param name="winRatingRatio">The share of battles won, 0 to 1.</param>
    public static AbilityUsageStrategy CalculateAIStrategy(int numBattles, float winRatingRatio) =>
        numBattles <= Rules.firstBattlesCount
            ? Rules.firstBattles
            : Rules.usageTable.OrderByDescending(x => x.winRatingMin).FirstOrDefault(x => x.winRatingMin < winRatingRatio * 100) ?? Rules.usageTable[0];

    /// <summary>In all other battles.</summary>
    public static AbilityUsageStrategy GetHardStrategy() => Rules.usageTable.MinBy(x => x.winRatingMin)!;

    /// <summary>Whoever is old enough to hatch one sometimes has a pet with him.</summary>
    public static long? DrawPet(int enemyLevel, Random luck)
    {
        var settings = StaticData.S.Settings;
        var pets = settings.EnemyPetSpawnData;
        return enemyLevel >= settings.MinLevelForIncubation && luck.RandomPercent() <= pets.ShowEnemyPetBattleProbability
            ? pets.ByWeight(luck)?.DataRef
            : null;
    }
}
