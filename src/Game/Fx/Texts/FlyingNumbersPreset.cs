namespace OrvikClient.Fx;

/// <summary>How one kind of text flies. Curves run over its life, from 0 to 1.</summary>
public sealed class FlyingNumbersPreset : Component
{
    public PresetType type { get; set; }

    public FlyingText? prefab { get; set; }

    public Color color { get; set; } = Color.White;

    public float baseScale { get; set; } = 1;

    public Curve scale { get; set; } = Curve.Parse("0:0 0.5:1 1:0");

    public Curve alpha { get; set; } = Curve.Parse("0:0 0.5:1 1:0");

    public Vector3 flyingDirection { get; set; } = Vector3.UnitY;

    /// <summary>Degrees that each text's direction is off.</summary>
    public RangeF directionRandomAngle { get; set; }

    /// <summary>Seconds.</summary>
    public float playTime { get; set; } = 1.5f;

    /// <summary>Units for every thirtieth of a second.</summary>
    public float flyingSpeed { get; set; } = 1;
}
