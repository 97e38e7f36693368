/*
 * Asks for attack figures, though it adds energy, and stores nothing beyond the fields of its
 * base.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

/// <summary>Gives ability energy.</summary>
[BinSerializable("5a018b85-509a-4fba-844d-48eed37bc8e5")]
public class AddEnergyEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityAttackParams;
}
