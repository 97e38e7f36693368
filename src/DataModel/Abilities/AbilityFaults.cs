using RuvAzor.Data.Items;

namespace RuvAzor.Data;

/// <summary>Abilities that nobody could fight with.</summary>
public static class AbilityFaults
{
    private const string NoSide = "its TargetSide names nobody";
    private const string NoEffectType = "a Buff needs an EffectType";

    /// <summary>What is wrong with it, or none.</summary>
    public static string? FindFault(this CreatureAbilityData data) =>
        data is { TargetSide: BattleSideType.None, Targets: not BattleRoleTargetType.Self } ? NoSide
        : data.Effects.Any(static x => x is BuffEffectData { EffectType: null }) ? NoEffectType
        : null;

    /// <summary>A pet leaves nothing that lasts, and helps one side.</summary>
    public static string? FindFault(this PetAbilityData data) =>
        data.TargetSide is not (BattleSideType.Ally or BattleSideType.Enemy) ? NoSide
        : data.Effects.FirstOrDefault(static x => !IsForPets(x)) is { } effect ? $"a pet cannot use {effect.GetType().Name}"
        : null;

    private static bool IsForPets(AbilityEffectData effect) => effect is
        AttackEffectData and not DOTEffectData { NumTicks: > 1 }
        or HealEffectData or BurnEnergyEffectData or AddEnergyEffectData or AbsoluteDamageEffectData && !effect.SelfEffect;
}
