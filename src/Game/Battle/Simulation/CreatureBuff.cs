using OrvikClient.Fx;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>Something that an ability has left on a creature for a while, good or bad.</summary>
public sealed class CreatureBuff(BattleCreature target, BattleAbility ability, EffectType effectType)
{
    private ParticleFx? buffFx;

    public BattleCreature Target { get; } = target;

    public BattleAbility Ability { get; } = ability;

    public BattleCreature Owner => Ability.Creature;

    public EffectType EffectType { get; } = effectType;

    public AbilityEffectData Effect { get; set; }

    /// <summary>Points, percent, or the damage of one tick.</summary>
    public float Amount { get; set; }

    /// <summary>Until its end, or until the next tick.</summary>
    public float RemainTimeSec { get; set; }

    /// <summary>Ticks still to come.</summary>
    public int DOTStepCount { get; set; }

    public float DOTStepTimeSec { get; set; }

    public float DOTCrit { get; set; }

    public void Activate() => buffFx ??= Target.Fight.Fx?.ShowBuff(this);

    public void Deactivate()
    {
        ParticleFx.Kill(buffFx);
        buffFx = null;
    }
}
