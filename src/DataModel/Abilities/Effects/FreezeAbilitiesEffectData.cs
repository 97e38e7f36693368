/*
 * Asks for buff figures and adds no fields; FindFault refuses it to pets.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

[BinSerializable("d0079838-eb74-413a-a744-5c5c813bb645")]
public class FreezeAbilitiesEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityBuffParams;
}
