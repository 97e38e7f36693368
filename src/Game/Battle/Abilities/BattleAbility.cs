using OrvikClient.Data;
using OrvikClient.Fx;
using RuvAzor.Data;
using static OrvikClient.Battle.BattleTaskCtx;

namespace OrvikClient.Battle;

/// <summary>One of a creature's three abilities.</summary>
public sealed class BattleAbility(BattleCreature owner, BattleAbilityCategory category, CreatureAbilityData data, int level)
    : BaseBattleAbility(owner, category, data.Effects, level, data.EffectsParams)
{
    public BattleCreature Creature { get; } = owner;

    public CreatureAbilityData Data { get; } = data;

    /// <summary>Its clip, its effects and its icon.</summary>
    public CreatureViewParameters.AbilityViewData View { get; } = GetViewData(owner, category);

    /// <summary>What is seen of it; none when nothing is.</summary>
    public ComplexFxParams? Fx { get; } =
        GetViewData(owner, category).fx is { Length: > 0 } name ? Engine.Current.Resources.Load<ComplexFxParams>(name) : null;

    /// <summary>It has to fly to its targets first.</summary>
    public bool HasProjectile => Fx?.moving?.fxPrefab != null;

    public override bool NeedHitAnimation => AbilityParams.NeedHitAnimation;

    public bool IsTargetOnlyEnemy => Data is { Targets: BattleRoleTargetType.Random, TargetSide: BattleSideType.Enemy };

    public override bool IsReady(int energyAmount) => CooldownTimer <= 0 && energyAmount >= Data.EnergyCost;

    public override int Use(int energyAmount)
    {
        CooldownTimer = OrReady(Data.CooldownSec);
        return Math.Max(0, energyAmount - Data.EnergyCost);
    }

    public override TargetSet[]? CalculateAvailableTargets(bool isTakeAllFirstTargetSelection, bool fromUltimate)
    {
        if (CalculateAvailableTargetsStep(isTakeAllFirstTargetSelection, fromUltimate) is not { } first)
            return null;
        var sets = new TargetSet[Math.Max(1, Data.TargetSelectIterationsCount)];
        sets[0] = new TargetSet(first, 0);
        for (int i = 1; i < sets.Length; i++)
            sets[i] = new TargetSet(CalculateAvailableTargetsStep(takeAll: false, fromUltimate)!, Data.AllIterationsTimeSec / (sets.Length - 1));
        return sets;
    }

    private static CreatureViewParameters.AbilityViewData GetViewData(BattleCreature owner, BattleAbilityCategory category) => category switch
    {
        BattleAbilityCategory.BasicAbility => owner.Params.View.bBasicAttack,
        BattleAbilityCategory.AdditionalAbility => owner.Params.View.bAdditionalAttack,
        _ => owner.Params.View.bUltimateAttack,
    };

    private BattleCreature[]? CalculateAvailableTargetsStep(bool takeAll, bool fromUltimate)
    {
        if (Data.Targets == BattleRoleTargetType.Self)
            return [Creature];
        var found = Creature.Fight.Candidates;
        SelectTargets(Data.TargetSide, Data.Targets, Data.TargetsRange, isTauntHeeded: !fromUltimate, found);
        if (found.Count == 0)
            return null;
        return [.. takeAll ? found : found.GetRange(0, Math.Clamp(Data.TargetCount, 1, found.Count))];
    }
}
