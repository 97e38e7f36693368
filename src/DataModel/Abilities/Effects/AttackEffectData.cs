/*
 * Stores a damage kind, a multiplier and an armour flag on top of the upgradable base.
 * DOTEffectData derives from it, so a type test for this class matches both.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

/// <summary>Damage by a multiple of the attacker's own.</summary>
[BinSerializable("4940708c-996f-47e9-9843-cd6e432eb214")]
public class AttackEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityAttackParams;

    public DamageType DamageType { get; set; }

    public float DamageMult { get; set; }

    public bool IgnoreArmor { get; set; }

    protected override void Fields(FieldStream f)
    {
        // The base's fields come first, and DOTEffectData appends its own after these.
        base.Fields(f);
        DamageType = f.Enum(DamageType);
        DamageMult = f.Float32(DamageMult);
        IgnoreArmor = f.Bool(IgnoreArmor);
    }
}
