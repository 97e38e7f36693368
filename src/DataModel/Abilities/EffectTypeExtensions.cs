namespace RuvAzor.Data;

public static class EffectTypeExtensions
{
    /// <summary>Whether the effect helps the creature that is under it.</summary>
    public static bool IsGoodEffect(this EffectType effectType) =>
        effectType is (>= EffectType.AddDamage and <= EffectType.AddResist) or EffectType.DamageAbsorb or EffectType.Taunt;
}
