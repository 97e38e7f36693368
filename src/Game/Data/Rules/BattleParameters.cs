using OrvikClient.Helpers;

namespace OrvikClient.Data;

/// <summary>The numbers behind every battle.</summary>
public sealed class BattleParameters : IAsset
{
    /// <summary>The least time between two texts over one creature.</summary>
    public float textCooldownSec { get; set; } = 0.2f;

    public EffectTexts defaultEffectTexts { get; set; } = new();

    /// <summary>Each creature's first action comes so much later than the one before.</summary>
    public float startCooldownSec { get; set; } = 0.2f;

    /// <summary>Divides the critical value: chance = 1 - 1 / (critical / fCrit + 1).</summary>
    public float fCrit { get; set; } = 100;

    public float fArmor { get; set; } = 1000;

    public float fResist { get; set; } = 500;

    public float critDamageMult { get; set; } = 2;

    /// <summary>How far damage strays: 0.25 is a quarter either way.</summary>
    public float damageRandomK { get; set; } = 0.25f;

    /// <summary>The energy for losing all health.</summary>
    public float hp2EnergyRatio { get; set; } = 1200;

    public float blockedDamageK { get; set; } = 0.5f;

    public float flyProjectileTime { get; set; } = 1;

    public float abilityCooldownSec { get; set; } = 1;

    public float ultScaleUpTime { get; set; } = 1;

    public float ultScaleAmount { get; set; } = 1.5f;

    public float ultScaleDownTime { get; set; } = 0.5f;

    /// <summary>After so many seconds an ultimate ability that the player doesn't aim finds its target alone.</summary>
    public float autoattackWaitPeriod { get; set; } = 10;

    public int firstBattlesCount { get; set; } = 5;

    public AbilityUsageStrategy firstBattles { get; set; } = new();

    public AbilityUsageStrategy[] usageTable { get; set; } = [];

    /// <summary>Over the player's power divided by the enemy's, as the three below.</summary>
    public Curve winRating { get; set; } = PowerCurve();

    public Curve loseRating { get; set; } = PowerCurve();

    public Curve winDuelistPoints { get; set; } = PowerCurve();

    public Curve loseDuelistPoints { get; set; } = PowerCurve();

    public BattlePowerConvert[] powerTable { get; set; } = [];

    public float GetBattlePowerK(float playerPower, float enemyPower) => playerPower / enemyPower;

    /// <summary>The span of a generated opponent's power, as a share of the player's.</summary>
    public RangeF GetBattlePowerK(int battleCount, float winRating)
    {
        if (powerTable.Length == 0)
            return new RangeF(1f, 1f);
        var row = Array.FindLast(powerTable, x => x.minBattleCount <= battleCount) ?? powerTable[0];
        float won = Math.Clamp(winRating, 0, 1);
        return new RangeF(row.minWinRating2Power.Evaluate(won), row.maxWinRating2Power.Evaluate(won));
    }

    public int GetRatingDelta(float playerPower, float enemyPower, bool isWin) =>
        GetDelta(isWin ? winRating : loseRating, playerPower, enemyPower, isWin);

    public int GetDuelistPointsDelta(float playerPower, float enemyPower, bool isWin) =>
        GetDelta(isWin ? winDuelistPoints : loseDuelistPoints, playerPower, enemyPower, isWin);

    public float RandomizeValue(float v) => Math.Max(1, v * RandomFactor());

    public int RandomizeValue(int v) => Math.Max(1, (int)MathF.Floor(v * RandomFactor()));

    private static Curve PowerCurve() => new(new(-2, 10), new(0, 25), new(2, 50));

    private int GetDelta(Curve curve, float playerPower, float enemyPower, bool isWin)
    {
        // An enemy without any power counts as one far weaker.
        float ratio = enemyPower > 0 ? Math.Clamp(GetBattlePowerK(playerPower, enemyPower), 0, 2) : 2;
        int points = Math.Max(1, (int)curve.Evaluate(ratio));
        return isWin ? points : -points;
    }

    private float RandomFactor() => RandomExtensions.RandomFloat(1 - damageRandomK, 1 + damageRandomK);
}
