/*
 * Picks a pet's air, water or fire damage by element; Choose takes the three in that order, so
 * keep it.
 */
namespace RuvAzor.Data;

public static class IPetParametersExtensions
{
    public static int GetElementsDamage(this IPetParameters p, MagicElementsType elementsType) =>
        elementsType.Choose(p.AirDamage, p.WaterDamage, p.FireDamage);
}
