namespace OrvikClient.UI.Controls;

/// <summary>A bar before another one: what is between them is what has just come or gone.</summary>
public sealed class DoubleProgressBar : Component
{
    private readonly Gauge barMin;
    private readonly Gauge barMax;
    private readonly Color colorIncrease = Color.White;
    private readonly Color colorDecrease = Color.White;
    private float valueMin;
    private float valueMax;

    /// <summary>What is shown now.</summary>
    public float ValueMin
    {
        get => valueMin;
        set => Set(ref valueMin, value);
    }

    /// <summary>What will be shown in the end.</summary>
    public float ValueMax
    {
        get => valueMax;
        set => Set(ref valueMax, value);
    }

    public void InitValues(float v)
    {
        valueMin = valueMax = v;
        SetDecreaseColor();
        UpdatePosition();
    }

    public void SetIncreaseColor() => barMax.Color = colorIncrease;

    public void SetDecreaseColor() => barMax.Color = colorDecrease;

    protected override void OnCreate() => UpdatePosition();

    private void Set(ref float field, float value)
    {
        if (SetPropertyUtility.SetStruct(ref field, MathEx.Clamp01(value)))
            UpdatePosition();
    }

    private void UpdatePosition()
    {
        barMin.Value = MathF.Min(valueMin, valueMax);
        barMax.Value = MathF.Max(valueMin, valueMax);
    }
}
