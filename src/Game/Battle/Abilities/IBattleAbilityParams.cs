using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>Whom a kind of ability suits best. The lists are changed in place, as every creature looks for targets all the time.</summary>
public interface IBattleAbilityParams
{
    /// <summary>Whoever is met flinches.</summary>
    bool NeedHitAnimation { get; }

    /// <summary>Takes out those for whom it would be wasted.</summary>
    void FilterTargets(BaseBattleAbility ability, List<BattleCreature> targets);

    /// <summary>The best one comes first.</summary>
    void SortTargets(BaseBattleAbility ability, BattleTargetsRangeType range, BattleRoleTargetType role, List<BattleCreature> targets);
}
