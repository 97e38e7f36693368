namespace OrvikClient.UI.Controls;

/// <summary>Bends the text on its object along a curve.</summary>
public sealed class UICurvedLabel : Component
{
    /// <summary>How far ahead of a letter the curve's slope is looked for.</summary>
    private const float Ahead = 10;

    private readonly Curve textCurve = new(new(0, 0), new(0.25f, 1), new(0.5f, 0), new(0.75f, 1), new(1, 0));

    /// <summary>Where the curve begins and ends, in the text's own space.</summary>
    private readonly RangeF curveX = new(-100, 100);

    /// <summary>What its values of 0 and 1 lift a letter by.</summary>
    private readonly RangeF curveY = new(-30, 30);

    private Text? text;

    public float CalcLocalY(float x) =>
        float.Lerp(curveY.min, curveY.max, MathEx.Clamp01(textCurve.Evaluate((x - curveX.min) / (curveX.max - curveX.min))));

    protected override void OnEnable()
    {
        text ??= GetComponent<Text>();
        text?.Bend = PlaceOf;
    }

    protected override void OnDisable() => text?.Bend = null;

    private (float Lift, float Degrees) PlaceOf(float x)
    {
        float lift = CalcLocalY(x);
        return (lift, float.RadiansToDegrees(MathF.Atan2(CalcLocalY(x + Ahead) - lift, Ahead)));
    }
}
