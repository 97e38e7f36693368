using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An effect that grows with the ability.</summary>
public abstract class UpgradableEffectData : AbilityEffectData
{
    /// <summary>The figure or state that the effect changes, if it changes one.</summary>
    public EffectType? EffectType { get; set; }

    /// <summary>The effect's strength by ability level.</summary>
    public float[] EffectValues { get; set; } = [];

    /// <summary>How many seconds the effect lasts, by ability level.</summary>
    public float[] EffectTime { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        EffectType = f.Optional(EffectType, static (s, x) => s.Enum(x));
        EffectValues = f.Float32s(EffectValues) ?? [];
        EffectTime = f.Float32s(EffectTime) ?? [];
    }
}
