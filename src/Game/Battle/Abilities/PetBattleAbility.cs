using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>What a pet does for its side.</summary>
public sealed class PetBattleAbility(PetBattleCreature owner, BattleAbilityCategory category, PetAbilityData data, PetViewParameters? viewParameters)
    : BaseBattleAbility(owner, category, data.Effects, level: 1, data.EffectsParams)
{
    /// <summary>Once nobody of this role was left, anybody will do for the rest of the battle.</summary>
    private BattleRoleTargetType targetType = data.Targets;

    public PetAbilityData Data { get; } = data;

    public PetViewParameters? PetViewParameters { get; } = viewParameters;

    public override bool NeedHitAnimation => false;

    public override bool IsReady(int energyAmount) => CooldownTimer <= 0;

    public override int Use(int energyAmount)
    {
        CooldownTimer = OrReady(RandomExtensions.RandomFloat(Data.CooldownSec.min, Data.CooldownSec.max));
        return energyAmount;
    }

    public override BattleTaskCtx.TargetSet[]? CalculateAvailableTargets(bool isTakeAllFirstTargetSelection, bool fromUltimate)
    {
        var found = Owner.Fight.Candidates;
        targetType = SelectTargets(Data.TargetSide, targetType, Data.TargetsRange, isTauntHeeded: false, found);
        if (found.Count == 0)
            return null;
        return [new(isTakeAllFirstTargetSelection ? [.. found] : [found[0]], 0)];
    }
}
