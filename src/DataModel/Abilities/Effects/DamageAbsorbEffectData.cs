/*
 * Stores a damage kind after the base's fields and asks for buff figures. It does not derive from
 * BuffEffectData, so FindFault lets its EffectType be null.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

/// <summary>A shield against one kind of damage.</summary>
[BinSerializable("b94d833f-20c6-4cc5-acbc-93be485f8919")]
public class DamageAbsorbEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityBuffParams;

    public DamageType DamageType { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        DamageType = f.Enum(DamageType);
    }
}
