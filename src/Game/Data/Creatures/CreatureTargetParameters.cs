using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>When and how large weak points show on a species, for each element.</summary>
public sealed class CreatureTargetParameters : IAsset
{
    /// <summary>Between two weak points.</summary>
    public RangeF tTimeoutSec { get; set; } = new(2, 4);

    public TargetParameters tAir { get; set; } = new();

    public TargetParameters tWater { get; set; } = new();

    public TargetParameters tFire { get; set; } = new();

    public TargetParameters? GetTargetParams(MagicElementsType t) => t switch
    {
        MagicElementsType.Air => tAir,
        MagicElementsType.Water => tWater,
        MagicElementsType.Fire => tFire,
        _ => null,
    };

    /// <summary>The element that one of the three belongs to.</summary>
    public MagicElementsType GetType(TargetParameters t) =>
        t == tAir ? MagicElementsType.Air
        : t == tWater ? MagicElementsType.Water
        : t == tFire ? MagicElementsType.Fire
        : throw new ArgumentOutOfRangeException(nameof(t));

    public sealed class TargetParameters
    {
        public RangeF visibleTimeSec { get; set; } = new(2, 4);

        /// <summary>How likely the next weak point is one of this element.</summary>
        public int probWeight { get; set; } = 1;

        /// <summary>Widths, as shares of the scene's own: the more the shot does, the smaller.</summary>
        public float smallSize { get; set; } = 0.75f;

        public float normalSize { get; set; } = 1;

        public float bigSize { get; set; } = 1.5f;
    }
}
