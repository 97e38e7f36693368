using LibCore.Serialization;

namespace RuvAzor.Data;

public class AbilityEffectData : Record, IAbstractSerializable
{
    public bool SelfEffect { get; set; }

    public string EffectText { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        SelfEffect = f.Bool(SelfEffect);
        EffectText = f.Text(EffectText);
    }
}
