/*
 * Keeps the buffs on a creature and derives its battle figures and states from them. AddBuff and
 * AddDamageOverTime create or renew an entry through FindOrAdd; UpdateBuffs, called from OnUpdate,
 * runs down the timers, deals the damage ticks and drops what has ended. UpdateCalculatedValues
 * rebuilds the public figures from the unbuffed fields, so a removed buff needs no undoing.
 * Whoever changes a buff that Apply handles must call it afterwards, or the figures go stale.
 */
using RuvAzor.Data;
using RuvAzor.Data.Items;

namespace OrvikClient.Battle;

/// <content>What abilities have left on it for a while.</content>
public sealed partial class BattleCreature
{
    private readonly List<CreatureBuff> buffs = new(8);

    public IReadOnlyList<CreatureBuff> Buffs => buffs;

    /// <summary>The damage of which <see cref="DamageAbsorbK"/> is taken away.</summary>
    public DamageType? DamageAbsorbType { get; private set; }

    public float DamageAbsorbK { get; private set; }

    public bool AbilitiesFrozen { get; private set; }

    /// <summary>Everything but ultimate abilities has to go for it.</summary>
    public bool TauntActive { get; private set; }

    public bool IsStunned { get; private set; }

    /// <summary>A second one of the same ability replaces the first.</summary>
    public void AddBuff(BattleAbility ability, AbilityEffectData effect, EffectType effectType, float amount, float timeSec)
    {
        var buff = FindOrAdd(ability, effect, effectType);
        (buff.Amount, buff.RemainTimeSec) = (amount, timeSec);
        buff.Activate();
        UpdateCalculatedValues();
    }

    /// <param name="damage">Of each tick.</param>
    public void AddDamageOverTime(BattleAbility ability, DOTEffectData effect, float damage, float critChance, float timeStepSec)
    {
        var buff = FindOrAdd(ability, effect, EffectType.DamageOverTime);
        (buff.Amount, buff.DOTStepCount, buff.DOTStepTimeSec, buff.DOTCrit) = (damage, effect.NumTicks, timeStepSec, critChance);
        // With 3 ticks and a step of 2 seconds, damage falls at about 0, 2 and 4 seconds when
        // instant, otherwise at 2, 4 and 6. The figures need no rebuilding, since Apply has no
        // case for this type.
        buff.RemainTimeSec = effect.InstantDamage ? 0 : timeStepSec;
        buff.Activate();
    }

    public bool HasBuffs(BaseBattleAbility ability)
    {
        foreach (var buff in buffs)
        {
            if (buff.Ability == ability)
                return true;
        }

        return false;
    }

    public void RemoveAllBuffs()
    {
        // Deactivate has to reach the buffs before the list forgets them.
        foreach (var buff in buffs)
            buff.Deactivate();
        buffs.Clear();
        UpdateCalculatedValues();
    }

    /// <summary>Lets the frame's time pass for them.</summary>
    /// <returns>False when it has fallen.</returns>
    private bool UpdateBuffs()
    {
        float seconds = Timeline.DeltaTime;
        bool hasEnded = false;
        // Figures are rebuilt after the loop, so a buff that ends in this pass still counts for
        // damage ticks later in the same pass.
        for (int i = 0; i < buffs.Count; i++)
        {
            var buff = buffs[i];
            buff.RemainTimeSec -= seconds;
            if (buff.RemainTimeSec > 0)
                continue;
            bool needRemove = true;
            if (buff.EffectType == EffectType.DamageOverTime)
                ApplyDamageOverTimeStep(buff, out needRemove);
            if (needRemove)
            {
                buff.Deactivate();
                // Stepping back keeps the buff that slides into this index from being skipped.
                buffs.RemoveAt(i--);
                hasEnded = true;
            }

            if (CurrentHp >= 1)
                continue;
            // This empties the list being walked and rebuilds the figures itself, so the method
            // has to leave at once.
            RemoveCreatureAndPlayAnim();
            return false;
        }

        if (hasEnded)
            UpdateCalculatedValues();
        return true;
    }

    private void ApplyDamageOverTimeStep(CreatureBuff buff, out bool needRemove)
    {
        // The cast demands a DOTEffectData, which AddDamageOverTime guarantees; a buff of this
        // type added through AddBuff with another effect would throw here.
        var effect = (DOTEffectData)buff.Effect;
        buff.DOTStepCount = Math.Max(0, buff.DOTStepCount - 1);
        // The timer is set, not added to, so an overshoot is dropped: at -0.2 with a step of 1 it
        // becomes 1, not 0.8. A buff thus ticks at most once a frame.
        buff.RemainTimeSec = buff.DOTStepTimeSec;
        needRemove = buff.DOTStepCount == 0;
        ApplyDamage(buff.Owner, effect.DamageType, buff.Amount, effect.IgnoreArmor, buff.DOTCrit);
    }

    private CreatureBuff FindOrAdd(BattleAbility ability, AbilityEffectData effect, EffectType effectType)
    {
        // Ability and effect type together are the key: one ability may leave a stun and an armor
        // buff side by side, but two effects of the same type share one entry, and the later
        // overwrites it.
        var buff = buffs.Find(x => x.Ability == ability && x.EffectType == effectType);
        if (buff == null)
            buffs.Add(buff = new CreatureBuff(this, ability, effectType));
        buff.Effect = effect;
        return buff;
    }

    /// <summary>Its figures and states are always those of its own and of all buffs together.</summary>
    private void UpdateCalculatedValues()
    {
        bool wasStunned = IsStunned;
        (BaseDamage, Armor, Resist, Critical) = (baseDamage, armor, resist, critical);
        (DamageAbsorbType, DamageAbsorbK) = (null, 0);
        AbilitiesFrozen = TauntActive = IsStunned = false;
        foreach (var buff in buffs)
            Apply(buff);
        // The lower limits come after all buffs are summed, so their order doesn't matter: armor
        // 10 with -15 and +8 gives 3, not 8.
        BaseDamage = Math.Max(1, BaseDamage);
        Armor = Math.Max(0, Armor);
        Resist = Math.Max(0, Resist);
        Critical = Math.Max(0, Critical);
        if (IsStunned == wasStunned)
            return;
        // A fresh stun breaks off the tasks of this creature without applying their logic; the
        // timeline update below then freezes or releases its body.
        if (IsStunned && Fight.TaskManager.RemoveTasksFor(this, applyLogic: false))
            Fight.Fx?.ShowBrokenOff(this);
        UpdateTimelineState();
    }

    private void Apply(CreatureBuff buff)
    {
        // Armor and resist are whole numbers, so a part counts as one more, for gains and losses
        // alike: 2.1 changes them by 3.
        int whole = (int)MathF.Ceiling(buff.Amount);
        switch (buff.EffectType)
        {
            case EffectType.AddDamage:
                BaseDamage += buff.Amount;
                break;
            case EffectType.DecDamage:
                BaseDamage -= buff.Amount;
                break;
            case EffectType.AddCrit:
                Critical += buff.Amount;
                break;
            case EffectType.DecCrit:
                Critical -= buff.Amount;
                break;
            case EffectType.AddArmor:
                Armor += whole;
                break;
            case EffectType.DecArmor:
                Armor -= whole;
                break;
            case EffectType.AddResist:
                Resist += whole;
                break;
            case EffectType.DecResist:
                Resist -= whole;
                break;
            case EffectType.DamageAbsorb:
                // An amount of 30 becomes 0.3. Several such buffs don't add up; the last in the
                // list sets both share and type.
                DamageAbsorbK = Math.Clamp(buff.Amount * 0.01f, 0, 1);
                DamageAbsorbType = (buff.Effect as DamageAbsorbEffectData)?.DamageType;
                break;
            case EffectType.Taunt:
                TauntActive = true;
                break;
            case EffectType.Stun:
                IsStunned = true;
                break;
            case EffectType.FreezeAbilities:
                AbilitiesFrozen = true;
                break;
        }
    }
}
