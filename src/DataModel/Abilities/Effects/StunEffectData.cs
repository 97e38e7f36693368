/*
 * Asks for buff figures and leaves its strength and duration to the upgradable base.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

[BinSerializable("2e12b89f-b3b0-4f7d-a3d8-74310a12be2b")]
public class StunEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityBuffParams;
}
