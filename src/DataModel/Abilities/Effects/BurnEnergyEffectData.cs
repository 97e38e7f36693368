/*
 * Asks for attack figures, as AddEnergyEffectData does, and leaves its stored fields to the
 * upgradable base.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

/// <summary>Takes ability energy away.</summary>
[BinSerializable("2349c043-697f-4c36-b47b-9f7d014154c9")]
public class BurnEnergyEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityAttackParams;
}
