/*
 * Keeps a pet acting in a fight through one ability. Init builds that ability from the pet's data,
 * StartFight hands it the first cooldown, and OnUpdate passes it the time of each frame while
 * nothing is paused. Fight calls TryMakeAutoAction once a frame, which plays the ability as soon
 * as it is ready and has targets.
 */
using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>A pet at its owner's side. It helps now and then, and nobody can harm it.</summary>
public sealed class PetBattleCreature : BaseBattleCreature
{
    private static readonly LogCat Log = new("Battle");

    private PetBattleAbility? basicAbility;

    /// <summary>None when nobody watches.</summary>
    public PetView? PetView { get; private set; }

    public void Init(Fight fight, BattleSide battleSide, PetData? petData, PetView? petView)
    {
        // Without data it returns before the base Init, so the pet gets neither a fight nor an
        // ability.
        if (petData == null)
        {
            Log.LogError("PetId can't be null'");
            return;
        }

        Init(fight, battleSide, new BattleCreatureDesc(), place: null);
        PetView = petView;
        Critical = 1;
        basicAbility = CreateAbility(petData);
        UpdateTimelineState();
    }

    public override void StartFight(float initialCooldown)
    {
        base.StartFight(initialCooldown);
        PetView?.SetIdle();
        basicAbility?.StartBattle(initialCooldown);
    }

    public void TryMakeAutoAction()
    {
        if (!Fight.TaskManager.IsGameplayPaused)
            TryUseAbility();
    }

    protected override void OnUpdate()
    {
        if (!BattleStarted || Fight.TaskManager.IsGameplayPaused)
            return;
        CountDownRest();
        basicAbility?.Update(Timeline.DeltaTime);
    }

    private void TryUseAbility()
    {
        // With no targets nothing is spent: neither rest nor energy changes, and the next frame
        // tries again.
        if (basicAbility == null || IsResting || !basicAbility.IsReady(EnergyAmount)
            || basicAbility.CalculateAvailableTargets(isTakeAllFirstTargetSelection: false, fromUltimate: false) is not { } targets)
            return;
        Rest();
        // Only the first target set gives the centre, as PetPlayAbilityTask also plays only that
        // set.
        Fight.TaskManager.PlayAttack(basicAbility, this, targets, FindEffectCenter(targets[0]));
        EnergyAmount = basicAbility.Use(EnergyAmount);
    }

    /// <summary>
    /// Null, for missing or faulty data, leaves a pet that joins the fight but never acts.
    /// </summary>
    private PetBattleAbility? CreateAbility(PetData petData)
    {
        if (petData.BasicAbility is not { } data)
            return null;
        if (data.FindFault() is not { } fault)
            return new PetBattleAbility(this, BattleAbilityCategory.BasicAbility, data, GlobalSettings.S.LoadPetViewParameters(petData));
        Log.LogError($"{petData}: ability left out, {fault}");
        return null;
    }
}
