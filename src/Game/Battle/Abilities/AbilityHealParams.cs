using RuvAzor.Data;

namespace OrvikClient.Battle;

public sealed class AbilityHealParams : IBattleAbilityParams
{
    public bool NeedHitAnimation => false;

    /// <summary>The healthy need nothing; its owner always does.</summary>
    public void FilterTargets(BaseBattleAbility ability, List<BattleCreature> targets)
    {
        for (int i = targets.Count - 1; i >= 0; i--)
        {
            if (targets[i] != ability.Owner && targets[i].CurrentHp >= targets[i].MaxHp)
                targets.RemoveAt(i);
        }
    }

    public void SortTargets(BaseBattleAbility ability, BattleTargetsRangeType range, BattleRoleTargetType role, List<BattleCreature> targets) =>
        LogicUtils.SortBy(targets, static x => x.CurrentHp - x.MaxHp);
}
