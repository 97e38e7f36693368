using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>How a species behaves in a catch and what the elements do to it.</summary>
public sealed class CreatureCatchingParameters : IAsset
{
    public int creatureLife { get; set; } = 20;

    /// <summary>Degrees of one movement round the player.</summary>
    public RangeF moveAngleDeg { get; set; }

    /// <summary>It keeps within this angle and distance before the player.</summary>
    public float moveAreaDeg { get; set; } = 90;

    public RangeF moveAreaRange { get; set; } = new(10, 20);

    public RangeF moveSpeed { get; set; }

    /// <summary>Degrees a second.</summary>
    public float rotationSpeed { get; set; } = 180;

    /// <summary>Between two movements.</summary>
    public RangeF tMoveTimeoutSec { get; set; } = new(6, 8);

    public RangeF tSpeedupTimeoutSec { get; set; } = new(3, 5);

    public int bAirResistancePercent { get; set; }

    public int bWaterResistancePercent { get; set; }

    public int bFireResistancePercent { get; set; }

    public int bAirWeakPercent { get; set; }

    public int bWaterWeakPercent { get; set; }

    public int bFireWeakPercent { get; set; }

    /// <summary>From the threat to the blow: the time to ward it off.</summary>
    public float tAttackPrepareSec { get; set; } = 3;

    /// <summary>The share of its life that a blow gives back.</summary>
    public float tAttackHPRestorePercent { get; set; } = 10;

    public int GetBodyResist(MagicElementsType t) => t switch
    {
        MagicElementsType.Air => bAirResistancePercent,
        MagicElementsType.Water => bWaterResistancePercent,
        MagicElementsType.Fire => bFireResistancePercent,
        _ => 0,
    };

    public int GetWeakness(MagicElementsType t) => t switch
    {
        MagicElementsType.Air => bAirWeakPercent,
        MagicElementsType.Water => bWaterWeakPercent,
        MagicElementsType.Fire => bFireWeakPercent,
        _ => 0,
    };

    /// <summary>The element that hurts most; the earlier of two equal ones, none when nothing hurts.</summary>
    /// <param name="isTutorial">The first catches know no elements.</param>
    public MagicElementsType CalcMaxWeaknessType(bool isTutorial) =>
        isTutorial ? MagicElementsType.None : Enum.GetValues<MagicElementsType>().MaxBy(GetWeakness);
}
