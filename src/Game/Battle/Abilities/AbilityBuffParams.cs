using RuvAzor.Data;

namespace OrvikClient.Battle;

public sealed class AbilityBuffParams : IBattleAbilityParams
{
    public bool NeedHitAnimation => false;

    /// <summary>Nobody gets it twice, but its owner may renew it.</summary>
    public void FilterTargets(BaseBattleAbility ability, List<BattleCreature> targets)
    {
        for (int i = targets.Count - 1; i >= 0; i--)
        {
            if (targets[i] != ability.Owner && targets[i].HasBuffs(ability))
                targets.RemoveAt(i);
        }
    }

    public void SortTargets(BaseBattleAbility ability, BattleTargetsRangeType range, BattleRoleTargetType role, List<BattleCreature> targets) =>
        LogicUtils.SortByRandom(targets);
}
