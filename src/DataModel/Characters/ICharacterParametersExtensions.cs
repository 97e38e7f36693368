/*
 * Picks a character's air, water or fire damage by the element asked for.
 */
namespace RuvAzor.Data;

public static class ICharacterParametersExtensions
{
    public static int GetElementsDamage(this ICharacterParameters p, MagicElementsType elementsType) =>
        elementsType.Choose(p.AirDamage, p.WaterDamage, p.FireDamage);
}
