/*
 * Asks for heal figures and stores a multiplier after the base's fields; pets may use it while
 * SelfEffect is off.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

[BinSerializable("22c64e10-f84d-429a-8ec3-d6074b8c8f80")]
public class HealEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityHealParams;

    public float HealMult { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        HealMult = f.Float32(HealMult);
    }
}
