namespace SceneEngine;

/// <summary>Something that is more or less full.</summary>
[Element(Value = nameof(Value))]
public abstract class Gauge : Control
{
    private float value;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set => Show(ref this.value, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }
}
