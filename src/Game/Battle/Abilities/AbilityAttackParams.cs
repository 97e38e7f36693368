using RuvAzor.Data;

namespace OrvikClient.Battle;

public sealed class AbilityAttackParams : IBattleAbilityParams
{
    public bool NeedHitAnimation => true;

    public void FilterTargets(BaseBattleAbility ability, List<BattleCreature> targets)
    {
    }

    public void SortTargets(BaseBattleAbility ability, BattleTargetsRangeType range, BattleRoleTargetType role, List<BattleCreature> targets)
    {
        if (range is BattleTargetsRangeType.Near or BattleTargetsRangeType.Far)
            LogicUtils.SortByDistance(ability.Owner, role, targets, ascending: range == BattleTargetsRangeType.Near);
        else
            LogicUtils.SortByRandom(targets);
    }
}
