/*
 * Turns short effect names into classes through CreatureAbilityData.GetClassName, for the JSON
 * converter on AbilityEffectData.
 */
namespace RuvAzor.Data;

public sealed class CreatureAbilityResolver()
    : ShortNameResolver("Effect", "ability effect", "EffectData", CreatureAbilityData.GetClassName);
