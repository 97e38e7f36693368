/*
 * Asks for buff figures and adds no fields; IsGoodEffect counts EffectType.Taunt as a help to its
 * bearer.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Items;

/// <summary>Draws the enemies' attacks.</summary>
[BinSerializable("5c55bb44-194f-471d-9ddb-2dfbf01d8223")]
public class TauntEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityBuffParams;
}
