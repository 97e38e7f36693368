using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>The numbers behind every catch.</summary>
public sealed class CatchParameters : IAsset
{
    public CatchMechanicsMode mode { get; set; } = CatchMechanicsMode.Off;

    /// <summary>How far a shot's damage strays.</summary>
    public int damageVariationPercent { get; set; } = 15;

    /// <summary>More damage for the first, second, ... hit of a weak point in a row.</summary>
    public int[] targetHitBonusPercent { get; set; } = [];

    /// <summary>The time for a catch goes from one value to the other between two distances of the player.</summary>
    public float catchTimeNearDist { get; set; }

    public float catchTimeFarDist { get; set; } = 100;

    /// <summary>Where <see cref="catchTimeCurve"/> is 1; its 0 stands for <see cref="catchTimeFarSec"/>.</summary>
    public float catchTimeNearSec { get; set; }

    public float catchTimeFarSec { get; set; } = 30;

    public float exorcismTimeSec { get; set; } = 15;

    public Curve catchTimeCurve { get; set; } = new();

    /// <summary>The last seconds run slower, by <see cref="lastTimeK"/>.</summary>
    public float lastTimeSec { get; set; } = 5;

    public float lastTimeK { get; set; } = 0.5f;

    /// <summary>From so many seconds before the end on everything but the creature fades.</summary>
    public float lastTimeFadeSec { get; set; } = 1;

    public float powerMeterCatchTimeNearDist { get; set; }

    public float powerMeterCatchTimeFarDist { get; set; } = 150;

    public float powerMeterCatchTimeNearSec { get; set; } = 120;

    public float powerMeterCatchTimeFarSec { get; set; } = 120;

    public Curve powerMeterCatchTimeCurve { get; set; } = new();

    /// <summary>Damage over the place at which the power meter was stopped, 0 to 1.</summary>
    public Curve commonCreaturesPowerMeterDamage { get; set; } = new();

    public Curve rareCreaturesPowerMeterDamage { get; set; } = new();

    public Curve epicCreaturesPowerMeterDamage { get; set; } = new();

    public Curve legendaryCreaturesPowerMeterDamage { get; set; } = new();

    public int PowerMeterBaseDamage { get; set; } = 10;

    /// <summary>Added to the multiplier after a hit in the critical zone.</summary>
    public int CritMultiplierValue { get; set; } = 1;

    public int SuperCritMultiplierValue { get; set; } = 2;

    /// <summary>After such a hit the next meter is harder by these.</summary>
    public float CritZoneReductionPercent { get; set; } = 5;

    public float SuperCritZoneReductionPercent { get; set; } = 5;

    public float PowerMeterTimeReductionPercent { get; set; } = 5;

    public float PowerMeterCooldownReductionPercent { get; set; }

    /// <param name="additionalSec">What character, upgrades and pet add.</param>
    public int CalcCatchTimeSec(float dist, float additionalSec) => CalcTimeSec(
        dist, catchTimeNearDist, catchTimeFarDist, catchTimeNearSec, catchTimeFarSec, catchTimeCurve, additionalSec);

    public int CalcPowerMeterCatchTimeSec(float dist, float additionalSec) => CalcTimeSec(
        dist, powerMeterCatchTimeNearDist, powerMeterCatchTimeFarDist, powerMeterCatchTimeNearSec, powerMeterCatchTimeFarSec,
        powerMeterCatchTimeCurve, additionalSec);

    public int CalcExorcismTimeSec(float additionalSec) => (int)MathF.Ceiling(exorcismTimeSec + additionalSec);

    /// <summary>The bonus for so many hits of weak points in a row; the last entry holds for all further ones.</summary>
    public float GetBonusK(int amountHits) =>
        targetHitBonusPercent.Length == 0 ? 0 : targetHitBonusPercent[Math.Clamp(amountHits, 0, targetHitBonusPercent.Length - 1)] * 0.01f;

    public int GetDamageByPowerMeterPercent(CreatureRarityType rarityType, float percent)
    {
        if (percent > 1)
            return 0;
        var curve = rarityType switch
        {
            CreatureRarityType.Common => commonCreaturesPowerMeterDamage,
            CreatureRarityType.Rare => rareCreaturesPowerMeterDamage,
            CreatureRarityType.Epic => epicCreaturesPowerMeterDamage,
            CreatureRarityType.Legendary => legendaryCreaturesPowerMeterDamage,
            _ => null,
        };
        return curve == null ? 0 : (int)MathF.Floor(curve.Evaluate(percent) * PowerMeterBaseDamage);
    }

    private static int CalcTimeSec(float dist, float nearDist, float farDist, float nearSec, float farSec, Curve curve, float additionalSec)
    {
        float t = farDist == nearDist ? 0 : Math.Clamp((dist - nearDist) / (farDist - nearDist), 0, 1);
        float seconds = float.Lerp(farSec, nearSec, Math.Clamp(curve.Evaluate(t), 0, 1));
        return Math.Max(1, (int)MathF.Ceiling(seconds + additionalSec));
    }
}
