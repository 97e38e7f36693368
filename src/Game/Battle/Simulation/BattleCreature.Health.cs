/*
 * Holds the health, energy and unbuffed stats of a creature and changes them. ReadStats fills the
 * lower-case fields, from which UpdateCalculatedValues derives the figures that ApplyDamage uses.
 * Damage dealt also feeds energy through OnThisDamaged. The Apply methods return the amount that
 * really changed, and taking a fallen creature out of the fight is left to the caller, as
 * UpdateBuffs does.
 */
using System.Globalization;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <content>What it can bear, and what blows, cures and drains do to it.</content>
public sealed partial class BattleCreature
{
    /// <summary>
    /// Keeps the roll above zero, so a chance of 0 never turns critical.
    /// </summary>
    private const float SmallestCriticalRoll = 0.001f;

    private float baseDamage;
    private int armor;
    private int resist;
    private float critical;

    public int MaxHp { get; private set; }

    /// <returns>What it has lost.</returns>
    public int ApplyDamage(BaseBattleCreature? attacker, DamageType type, float damage, bool ignoreArmor, float critChance)
    {
        var rules = Fight.Parameters;
        bool isCritical = RandomExtensions.RandomFloat(SmallestCriticalRoll, 1) <= critChance;
        if (isCritical)
            damage *= rules.critDamageMult;
        // Taken after the critical factor but before the reductions, so that dealt / full further
        // down tells how much of the blow got through.
        float full = damage;
        // Magic is weakened by Resist and ignores the armor flag. Resist equal to fResist divides
        // by 2, so 80 becomes 40; Armor works likewise with fArmor.
        if (type == DamageType.Magic)
            damage /= Resist / rules.fResist + 1;
        else if (!ignoreArmor)
            damage /= Armor / rules.fArmor + 1;
        if (DamageAbsorbType == DamageType.All || DamageAbsorbType == type)
            damage *= 1 - DamageAbsorbK;

        // Capped at the health left, so total damage and energy don't count the excess: a blow of
        // 50 against 20 health deals 20.
        int dealt = Math.Min((int)MathF.Floor(damage), CurrentHp);
        CurrentHp -= dealt;
        if (dealt <= 0)
        {
            Fight.Fx?.ShowText(this, PresetType.DamageBlocked, Localizer.Get(rules.defaultEffectTexts.damageBlocked));
            return 0;
        }

        var kind = isCritical ? PresetType.DamageCritical
            : dealt / full <= rules.blockedDamageK ? PresetType.DamageResist : PresetType.DamageDefault;
        Fight.Fx?.ShowText(this, kind, string.Create(CultureInfo.InvariantCulture, $"-{dealt}"));
        OnThisDamaged(dealt);
        attacker?.AddTotalDamage(dealt);
        return dealt;
    }

    /// <returns>What it has gained.</returns>
    public int ApplyHeal(float amount)
    {
        if (!IsAlive)
            return 0;
        // At 95 of 100 health, a cure of 12.7 is floored to 12 and then cut to 5.
        int healed = Math.Clamp((int)MathF.Floor(amount), 0, MaxHp - CurrentHp);
        CurrentHp += healed;
        return healed;
    }

    /// <returns>What it has lost.</returns>
    public int ApplyEnergyBurn(float amount)
    {
        if (!IsAlive)
            return 0;
        int burned = Math.Clamp((int)MathF.Floor(amount), 0, EnergyAmount);
        EnergyAmount -= burned;
        return burned;
    }

    /// <summary>It may hold more than its own deeds would bring.</summary>
    public int ApplyAddEnergy(float amount)
    {
        if (!IsAlive)
            return 0;
        int added = (int)MathF.Floor(amount);
        // No upper limit here, unlike GainEnergy, which stops at EnergyCapacity.
        EnergyAmount += added;
        return added;
    }

    public void AddEnergy(BattleAbility ability) => GainEnergy(ability.Data.EnergyAdd);

    /// <summary>Suffering brings energy, too.</summary>
    public void OnThisDamaged(int damage) => GainEnergy((int)MathF.Ceiling((float)damage / MaxHp * Fight.Parameters.hp2EnergyRatio));

    private void GainEnergy(int amount) => EnergyAmount = Math.Min(EnergyAmount + amount, Data.EnergyCapacity);

    private void ReadStats()
    {
        MaxHp = CurrentHp = Stat(CreatureStatsType.Health);
        resist = Stat(CreatureStatsType.Resist);
        armor = Stat(CreatureStatsType.Armor);
        baseDamage = Stat(CreatureStatsType.Damage);
        critical = Stat(CreatureStatsType.Critical);
        // Has to follow the four fields above, as it copies them into the public figures.
        UpdateCalculatedValues();

        int Stat(CreatureStatsType type) => Data.GetStats(StaticData.S.CreatureStarRatingPresetsSettings, type, Level, Stars);
    }
}
