using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>An ability of somebody who fights: whether it is ready, whom it may meet, and what it does to them.</summary>
public abstract class BaseBattleAbility(
    BaseBattleCreature owner, BattleAbilityCategory category, AbilityEffectData[] effects, int level, AbilityParamsType kinds)
{
    protected const float Ready = -1;

    public BaseBattleCreature Owner { get; } = owner;

    public BattleAbilityCategory Category { get; } = category;

    public AbilityEffectData[] Effects { get; } = effects;

    public int Level { get; } = level;

    public abstract bool NeedHitAnimation { get; }

    protected IBattleAbilityParams AbilityParams { get; } =
        kinds.HasFlag(AbilityParamsType.AbilityAttackParams) ? new AbilityAttackParams()
        : kinds.HasFlag(AbilityParamsType.AbilityHealParams) ? new AbilityHealParams()
        : new AbilityBuffParams();

    /// <summary>Seconds until it can be used again; none from 0 down.</summary>
    protected float CooldownTimer { get; set; } = Ready;

    public void StartBattle(float initialCooldown) => CooldownTimer = OrReady(initialCooldown);

    public void Update(float dt)
    {
        if (CooldownTimer > 0)
            CooldownTimer = OrReady(CooldownTimer - dt);
    }

    public abstract bool IsReady(int energyAmount);

    /// <summary>Pays for one use.</summary>
    /// <returns>The energy that is left.</returns>
    public abstract int Use(int energyAmount);

    /// <summary>Whom it would meet now, one set after the other; none when there is nobody.</summary>
    /// <param name="isTakeAllFirstTargetSelection">Everybody who could be met, for the player to choose from.</param>
    /// <param name="fromUltimate">Nobody can draw it on himself.</param>
    public abstract BattleTaskCtx.TargetSet[]? CalculateAvailableTargets(bool isTakeAllFirstTargetSelection, bool fromUltimate);

    /// <summary>Brings the effects whose moment has come.</summary>
    /// <param name="atStart">The owner only begins to move: an effect on itself works now, if it is the first.</param>
    /// <returns>True when anything took hold.</returns>
    public bool Apply(BattleTaskCtx ctx, ReadOnlySpan<BattleCreature> targets, bool atStart)
    {
        var effects = ctx.RemainEffects;
        if (effects.Count == 0)
            return false;
        if (atStart)
        {
            var first = effects[0];
            if (!first.SelfEffect)
                return false;
            effects.RemoveAt(0);
            return BattleAbilityLogic.Apply(first, ctx, Owner as BattleCreature);
        }

        bool isApplied = false;
        for (int i = 0; i < effects.Count; i++)
        {
            var effect = effects[i];
            foreach (var target in targets)
                isApplied |= BattleAbilityLogic.Apply(effect, ctx, effect.SelfEffect ? Owner as BattleCreature : target);
            if (effect.SelfEffect)
                effects.RemoveAt(i--);
        }

        return isApplied;
    }

    protected static float OrReady(float seconds) => seconds > 0 ? seconds : Ready;

    /// <summary>Those who are in question, the best one first; when none has the role, anybody will do.</summary>
    /// <returns>The role that was asked for in the end.</returns>
    protected BattleRoleTargetType SelectTargets(
        BattleSideType side, BattleRoleTargetType role, BattleTargetsRangeType range, bool isTauntHeeded, List<BattleCreature> targets)
    {
        Collect();
        for (int i = targets.Count - 1; i >= 0; i--)
        {
            if (!LogicUtils.IsValidRole(role, targets[i]))
                targets.RemoveAt(i);
        }

        AbilityParams.FilterTargets(this, targets);
        if (targets.Count == 0)
        {
            role = BattleRoleTargetType.Random;
            Collect();
            AbilityParams.FilterTargets(this, targets);
        }

        AbilityParams.SortTargets(this, range, role, targets);
        return role;

        void Collect()
        {
            targets.Clear();
            var model = Owner.Fight.Model;
            if (side is BattleSideType.Ally or BattleSideType.Any)
                AddLiving(model.GetPlayer(Owner.Side));
            if (side is not (BattleSideType.Enemy or BattleSideType.Any))
                return;
            var opponent = model.GetOpponentFor(Owner.Side);
            if (isTauntHeeded && opponent.Creatures.Find(static x => x is { IsAlive: true, TauntActive: true }) is { } taunting)
                targets.Add(taunting);
            else
                AddLiving(opponent);
        }

        void AddLiving(BattlePlayer player)
        {
            foreach (var creature in player.Creatures)
            {
                if (creature.IsAlive)
                    targets.Add(creature);
            }
        }
    }
}
