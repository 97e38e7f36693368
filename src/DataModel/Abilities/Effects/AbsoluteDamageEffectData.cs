/*
 * Asks for attack figures and stores only what the upgradable base stores; pets may use it while
 * SelfEffect is off.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

/// <summary>Damage that nothing lessens.</summary>
[BinSerializable("194b7f40-74fe-4520-b955-9a6d1f6c4b86")]
public class AbsoluteDamageEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityAttackParams;
}
