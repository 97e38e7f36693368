using OrvikClient.Battle;
using RuvAzor.Data;
using RuvAzor.Data.Items;

namespace BattleBed;

/// <summary>What a player sees who looks first: who is about to strike, who nearly falls, who needs help.</summary>
internal static class BattleThought
{
    /// <summary>Nobody keeps an ability for ever.</summary>
    private const float LongestWait = 6;

    /// <summary>The worth of felling somebody beside the damage itself, and of taking away a blow that is about to come.</summary>
    private const float FallWorth = 0.6f;

    private const float WardWorth = 0.8f;

    public static bool IsWorthNow(BattleCreature creature, float waited)
    {
        if (waited > LongestWait)
            return true;
        var effects = creature.UltimateAbility!.Effects;
        if (effects.Any(IsWard))
            return creature.Fight.Model.EnemyPlayer.Creatures.Exists(x => x.IsUltimateCharged);
        if (effects.OfType<HealEffectData>().FirstOrDefault(x => !x.SelfEffect) is not { } heal)
            return true;
        int amount = LogicUtils.CalculateHeal(creature, heal, creature.UltimateAbility.Level);
        var team = creature.Fight.Model.LocalPlayer.Creatures;
        return team.Sum(x => Math.Min(amount, x.MaxHp - x.CurrentHp)) >= 0.75f * amount * team.Count;
    }

    public static BattleCreature FindBestTarget(Fight fight, UltimateAim aim) =>
        fight.Ultimates.Candidates.MaxBy(x => Worth(fight.Ultimates.Aiming!.UltimateAbility!, aim.Choose(x.Place!.Node.Position)))!;

    private static float Worth(BattleAbility ability, BattleCreature[] targets)
    {
        bool isWard = ability.Effects.Any(IsWard);
        float worth = 0;
        foreach (var struck in targets)
        {
            if (struck.Side == BattleSide.LocalPlayer)
            {
                worth += 1 - (float)struck.CurrentHp / struck.MaxHp;
                continue;
            }

            float damage = ability.Effects.OfType<AttackEffectData>().Sum(x => Damage(ability, x, struck));
            worth += Math.Min(damage / struck.CurrentHp, 1);
            if (damage >= struck.CurrentHp)
                worth += FallWorth;
            if (struck.IsUltimateCharged && (isWard || damage >= struck.CurrentHp))
                worth += WardWorth;
        }

        return worth;
    }

    private static bool IsWard(AbilityEffectData effect) => effect is StunEffectData or FreezeAbilitiesEffectData or BurnEnergyEffectData;

    private static float Damage(BattleAbility ability, AttackEffectData effect, BattleCreature target)
    {
        var rules = target.Fight.Parameters;
        float resistance = effect.DamageType == DamageType.Magic ? target.Resist / rules.fResist : target.Armor / rules.fArmor;
        float full = LogicUtils.CalculateDamage(ability.Creature, effect, ability.Level) * Math.Max(1, ability.Data.TargetSelectIterationsCount);
        return full / (resistance + 1);
    }
}
