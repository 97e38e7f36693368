/*
 * Numbers the figures and states that effects change. IsGoodEffect tests the range 1 to 6, so
 * renumbering can turn a good effect into a bad one.
 */
namespace RuvAzor.Data;

public enum EffectType
{
    AddDamage = 1,
    MultDamage = 2,
    AddCrit = 3,
    MultCrit = 4,
    AddArmor = 5,
    AddResist = 6,
    DecDamage = 10,
    DecCrit = 11,
    DecArmor = 12,
    DecResist = 13,
    DamageOverTime = 20,
    DamageAbsorb = 21,
    Taunt = 22,
    Stun = 23,
    FreezeAbilities = 24,
}
