using System.Collections;
using OrvikClient.Data;
using OrvikClient.Helpers;

namespace OrvikClient.Battle;

/// <summary>A pet helps: its effects come after their own delays, which wait while the fight stands still.</summary>
public sealed class PetPlayAbilityTask(BattleTaskCtx ctx) : BattleTask(ctx)
{
    private readonly PetBattleCreature pet = (PetBattleCreature)ctx.Owner;
    private readonly PetAbilityViewData view = ((PetBattleAbility)ctx.Ability).PetViewParameters?.bBasicAbility ?? new();

    public override IEnumerator ExecuteAsync()
    {
        pet.PetView?.SetAttack();
        After(view.DelayPetFxSec, () => Fx?.ShowPetFx(Ctx, view.StartFxPrefab, pet));
        After(view.DelayTargetFxSec, () =>
        {
            foreach (var target in Ctx.Targets[0].Targets)
                Fx?.ShowPetFx(Ctx, view.TargetFxPrefab, target);
        });
        After(view.DelayApplyAbilitySec, () => Ctx.Ability.Apply(Ctx, Ctx.Targets[0].Targets, atStart: false));
        yield return null;
    }

    /// <summary>What a pet has begun comes to its end.</summary>
    public override void TaskCancelled(bool applyLogic)
    {
    }

    /// <summary>On the pet itself, so that stopping its abilities doesn't stop it, but the end of the scene does.</summary>
    private void After(float seconds, Action act) => pet.StartThrowingCoroutine(Act(seconds, act));

    private IEnumerator Act(float seconds, Action act)
    {
        if (seconds > 0)
            yield return pet.Timeline.WaitForSeconds(seconds);
        act();
    }
}
