using OrvikClient.Data;
using RuvAzor.Data;
using RuvAzor.Data.Items;

namespace OrvikClient.Battle;

/// <summary>The formulas of a battle. Windows describe abilities by them too.</summary>
public static partial class LogicUtils
{
    /// <summary>An effect's value at a level, which counts from 1; beyond the last one it stays.</summary>
    public static T? GetValueByLevel<T>(int level, T[]? values) => values is { Length: > 0 } ? values[Math.Clamp(level - 1, 0, values.Length - 1)] : default;

    public static float CalculateDamage(ILogicCreature owner, AttackEffectData data, int abilityLevel)
    {
        float value = GetValueByLevel(abilityLevel, data.EffectValues);
        float damage = data.EffectType switch
        {
            EffectType.MultDamage => owner.BaseDamage * (value + 1),
            EffectType.AddDamage => owner.BaseDamage + value,
            _ => owner.BaseDamage,
        };
        return Math.Max(1, damage * data.DamageMult);
    }

    public static int CalculateHeal(ILogicCreature owner, HealEffectData data, int abilityLevel) =>
        (int)Math.Max(1, (owner.BaseDamage + GetValueByLevel(abilityLevel, data.EffectValues)) * data.HealMult);

    /// <summary>A pet takes a share of its target's health, in percent.</summary>
    public static float CalculatePetDamage(AttackEffectData data, int abilityLevel, int targetMaxHp) =>
        Math.Max(1, data.DamageMult * GetValueByLevel(abilityLevel, data.EffectValues) / 100 * targetMaxHp);

    /// <summary>It grows with the critical value, but never reaches 1.</summary>
    public static float CalculateCriticalChance(ILogicCreature owner, AttackEffectData data, int abilityLevel)
    {
        float value = GetValueByLevel(abilityLevel, data.EffectValues);
        float critical = data.EffectType switch
        {
            EffectType.MultCrit => owner.Critical * (value + 1),
            EffectType.AddCrit => owner.Critical + value,
            _ => owner.Critical,
        };
        return 1 - 1 / (critical / GlobalSettings.S.BattleParameters.fCrit + 1);
    }

    public static int CalculatePetHeal(HealEffectData data, int abilityLevel, int targetMaxHp) =>
        (int)Math.Max(1, GetValueByLevel(abilityLevel, data.EffectValues) / 100 * targetMaxHp);
}
