using OrvikClient.Helpers;
using static OrvikClient.Battle.BattleTaskCtx;

namespace OrvikClient.Battle;

/// <content>What it does, and when.</content>
public sealed partial class BattleCreature
{
    private BattleAbility? basicAbility;
    private BattleAbility? additionalAbility;
    private float waitForUltimateTimer = NotRunning;
    private bool needWaitForUltimate = true;

    public BattleAbility? UltimateAbility { get; private set; }

    /// <summary>It has none, or somebody holds it back.</summary>
    public bool IsAbilityLocked => UltimateAbility == null || IsStunned || AbilitiesFrozen || !IsAlive;

    /// <summary>Charged and free to strike. An enemy shows it, and mostly waits a little.</summary>
    public bool IsUltimateCharged => !IsAbilityLocked && UltimateAbility!.IsReady(EnergyAmount);

    public bool CanUseUltimateAbility =>
        IsUltimateCharged && waitForUltimateTimer <= 0 && (Side == BattleSide.LocalPlayer || !Fight.TaskManager.IsGameplayPaused);

    /// <summary>One look at what could be done now. The player's ultimate ability is left to the player.</summary>
    public void TryMakeAutoAction()
    {
        if (!IsAlive || Fight.TaskManager.IsGameplayPaused || (Side == BattleSide.Enemy && CanUseUltimateAbility && TryStrike()))
            return;
        if (!TryUseAbility(additionalAbility))
            TryUseAbility(basicAbility);
    }

    public bool CanUseAbility(BattleAbility? ability) =>
        ability != null && IsAlive && !IsStunned && !AbilitiesFrozen && !IsResting && ability.IsReady(EnergyAmount);

    public bool TryUseAbility(BattleAbility? ability)
    {
        if (!CanUseAbility(ability) || ability!.CalculateAvailableTargets(isTakeAllFirstTargetSelection: false, fromUltimate: false) is not { } targets)
            return false;
        Rest();
        Use(ability, targets, FindEffectCenter(targets[0]));
        return true;
    }

    /// <summary>Everybody who could be aimed at; none when there is nobody.</summary>
    public TargetSet[]? GetAllAvailableUltimateTargets() =>
        UltimateAbility?.CalculateAvailableTargets(isTakeAllFirstTargetSelection: true, fromUltimate: true);

    /// <summary>Strikes whomever it finds.</summary>
    public bool TryUseUltimateAbility(out TargetSet[]? targets)
    {
        targets = CanUseUltimateAbility
            ? UltimateAbility!.CalculateAvailableTargets(isTakeAllFirstTargetSelection: false, fromUltimate: true)
            : null;
        return targets != null && TryUseUltimateAbility(targets, FindEffectCenter(targets[0]));
    }

    public bool TryUseUltimateAbility(TargetSet[] targets, Vector3 effectCenter)
    {
        if (targets.Length == 0 || !CanUseUltimateAbility)
            return false;
        Use(UltimateAbility!, targets, effectCenter);
        (waitForUltimateTimer, needWaitForUltimate) = (NotRunning, true);
        return true;
    }

    private void Use(BattleAbility ability, TargetSet[] targets, Vector3 effectCenter)
    {
        Fight.TaskManager.PlayAttack(ability, this, targets, effectCenter);
        EnergyAmount = ability.Use(EnergyAmount);
        AddEnergy(ability);
    }

    /// <summary>An enemy lets its charged ultimate be seen for a while; then it strikes, or thinks about it once more.</summary>
    private bool TryStrike()
    {
        var strategy = Fight.AIStrategy;
        if (!needWaitForUltimate && RandomExtensions.RandomPercent() <= strategy.probabilityPercent)
            return TryUseUltimateAbility(out _);
        waitForUltimateTimer = RandomExtensions.RandomFloat(strategy.cooldownSec.min, strategy.cooldownSec.max);
        needWaitForUltimate = false;
        return false;
    }
}
