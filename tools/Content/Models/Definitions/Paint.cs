using ContentTool.Models.Shapes;

namespace ContentTool.Models.Definitions;

public enum PaintKind
{
    Light,
    Dark,
    End,
}

/// <summary>An area painted on a part: everything inside a shape, or stripes or spots inside it.</summary>
public sealed record Paint(PaintKind Kind, Shape Shape)
{
    /// <summary>Width of a soft border; 0 for a crisp one.</summary>
    public float Soft { get; init; }

    /// <summary>Stripes: frequency and the height of the wave where they begin; none with frequency 0.</summary>
    public float StripeFrequency { get; init; }

    public float StripeThreshold { get; init; }

    /// <summary>0 x, 1 y, 2 z.</summary>
    public int StripeAxis { get; init; }

    public int Spots { get; init; }

    public float SpotRadius { get; init; }
}
