using LibCore.Serialization;

namespace RuvAzor.Data;

public class UpgradableEffectData : AbilityEffectData
{
    public EffectType? EffectType { get; set; }

    public float[] EffectValues { get; set; } = [];

    public float[] EffectTime { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        EffectType = f.Optional(EffectType, static (s, x) => s.Enum(x));
        EffectValues = f.Float32s(EffectValues) ?? [];
        EffectTime = f.Float32s(EffectTime) ?? [];
    }
}
