using OrvikClient.Battle;
using RuvAzor.Data;
using RuvAzor.Data.Items;

namespace BattleBed;

/// <summary>What a player sees who looks first: who is about to strike or does already, who nearly falls, who needs help.</summary>
internal sealed class BattleThought
{
    /// <summary>From the first movement of a blow until the player has grasped it.</summary>
    private const float SecondsToGrasp = 0.5f;

    /// <summary>Nobody keeps an ability for ever.</summary>
    private const float LongestWait = 4;

    /// <summary>
    /// The worth, beside the damage itself, of felling somebody, of holding up a blow that is about to come, and of breaking off one that has begun.
    /// </summary>
    private const float FallWorth = 0.6f;
    private const float WardWorth = 0.8f;
    private const float BreakWorth = 1;

    /// <summary>Since when enemies are seen to strike with their ultimate abilities.</summary>
    private readonly Dictionary<BattleCreature, float> blows = [];

    private float now;

    /// <summary>Once a frame.</summary>
    public void Watch(Fight fight, float time)
    {
        now = time;
        foreach (var enemy in fight.Model.EnemyPlayer.Creatures)
        {
            if (enemy.View.CurrentAnim?.Name == enemy.Params.View.bUltimateAttack.anim)
                blows.TryAdd(enemy, time);
            else
                blows.Remove(enemy);
        }
    }

    /// <param name="creature">It is ready.</param>
    /// <param name="waited">Seconds since the player could have struck; negative when he has hardly noticed that he can.</param>
    public bool IsWorthNow(BattleCreature creature, float waited)
    {
        var ability = creature.UltimateAbility!;
        var enemies = creature.Fight.Model.EnemyPlayer.Creatures;
        if (enemies.Exists(x => BreaksOff(ability, x)))
            return true;
        if (waited < 0)
            return false;
        if (waited > LongestWait)
            return true;
        if (ability.Effects.Any(static x => x is StunEffectData))
            return !enemies.Exists(static x => x.IsUltimateCharged);
        if (ability.Effects.OfType<HealEffectData>().FirstOrDefault(static x => !x.SelfEffect) is not { } heal)
            return true;
        int amount = LogicUtils.CalculateHeal(creature, heal, ability.Level);
        var team = creature.Fight.Model.LocalPlayer.Creatures;
        return team.Sum(x => Math.Min(amount, x.MaxHp - x.CurrentHp)) >= 0.75f * amount * team.Count;
    }

    public BattleCreature FindBestTarget(Fight fight, UltimateAim aim) =>
        fight.Ultimates.Candidates.MaxBy(x => Worth(fight.Ultimates.Aiming!.UltimateAbility!, aim.Choose(x.Place!.Node.Position)))!;

    private float Worth(BattleAbility ability, BattleCreature[] targets)
    {
        bool isWard = ability.Effects.Any(static x => x is StunEffectData or FreezeAbilitiesEffectData or BurnEnergyEffectData);
        float worth = 0;
        foreach (var struck in targets)
        {
            if (struck.Side == BattleSide.LocalPlayer)
            {
                worth += 1 - (float)struck.CurrentHp / struck.MaxHp;
                continue;
            }

            float damage = Damage(ability, struck, isAtOnce: false);
            worth += Math.Min(damage / struck.CurrentHp, 1);
            if (damage >= struck.CurrentHp)
                worth += FallWorth;
            if (struck.IsUltimateCharged && (isWard || damage >= struck.CurrentHp))
                worth += WardWorth;
            if (BreaksOff(ability, struck))
                worth += BreakWorth;
        }

        return worth;
    }

    /// <summary>The enemy strikes, and a stun or its fall would take the blow away.</summary>
    private bool BreaksOff(BattleAbility ability, BattleCreature enemy) =>
        blows.TryGetValue(enemy, out float since) && now - since >= SecondsToGrasp
        && (ability.Effects.Any(static x => x is StunEffectData) || Damage(ability, enemy, isAtOnce: true) >= enemy.CurrentHp);

    private static float Damage(BattleAbility ability, BattleCreature target, bool isAtOnce)
    {
        var rules = target.Fight.Parameters;
        return ability.Effects.OfType<AttackEffectData>().Where(x => !isAtOnce || x is not DOTEffectData).Sum(effect =>
        {
            float resistance = effect.DamageType == DamageType.Magic ? target.Resist / rules.fResist : target.Armor / rules.fArmor;
            float full = LogicUtils.CalculateDamage(ability.Creature, effect, ability.Level) * Math.Max(1, ability.Data.TargetSelectIterationsCount);
            return full / (resistance + 1);
        });
    }
}
