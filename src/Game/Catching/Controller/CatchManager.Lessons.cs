using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <content>What players learn in their first catches, once each. Creature and time stand still meanwhile.</content>
public sealed partial class CatchManager
{
    private static bool HasBothBombs =>
        ClientProfile.S.GetResource(ResourceType.FreezeBomb) > 0 && ClientProfile.S.GetResource(ResourceType.ExplosionBomb) > 0;

    /// <summary>Bombs whose lesson is still to come do nothing before it.</summary>
    private void PrepareLessons()
    {
        bool isFree = Desc!.cType != CatchType.Default || DebugMode || !HasBothBombs;
        isCatchingFreezeUsed = isFree || TutorialHintType2.CatchingFreezeUsing.IsCompleted();
        isCatchingBombsUsed = isFree || TutorialHintType2.CatchingBombsUsing.IsCompleted();
        (canUseFreezeBombs, canUseExplosionBombs) = (isCatchingFreezeUsed, isCatchingBombsUsed);
    }

    private async Task TeachAsync(CancellationToken ct)
    {
        bool hasBombs = HasBothBombs;
        bool wantsFreeze = hasBombs && !TutorialHintType2.CatchingFreezeUsing.IsCompleted();
        bool wantsBombs = hasBombs && !TutorialHintType2.CatchingBombsUsing.IsCompleted();
        if (wantsFreeze)
            await TeachFreezeAsync(ct);
        if (wantsBombs)
            await TeachBombsAsync(ct);
        if (!wantsFreeze && !wantsBombs && !TutorialHintType.DoubleTapInCatching.IsCompleted())
        {
            await ExplainAsync(LocKeys.doubleTapInCatchingHint, ct);
            TutorialHintType.DoubleTapInCatching.MakeCompleted();
            GoOn();
        }

        canUseFreezeBombs = canUseExplosionBombs = true;
    }

    private async Task TeachFreezeAsync(CancellationToken ct)
    {
        isCatchingFreezeUsed = false;
        await ExplainAsync(LocKeys.catchingFreezeUsingHint, ct);
        CatchWindow.S.EnableAbilityFreezeTutorialArrow(true);
        canUseFreezeBombs = true;
        await UntilAsync(() => isCatchingFreezeUsed, ct);
        canUseFreezeBombs = false;
        TutorialHintType2.CatchingFreezeUsing.MakeCompleted();
        CatchWindow.S.JoystickPlane.SetAvailable(true);

        // A bomb that hit holds the time by itself. After a miss the creature waits as long.
        bool isHit = FreezeAbility.TimeoutTimer > 0;
        await Frame.Delay(isHit ? Math.Max(0, FreezeAbility.EffectTimer) : freezeData.effectTimeSec, ct);
        if (!isHit)
            GoOn();
    }

    private async Task TeachBombsAsync(CancellationToken ct)
    {
        isCatchingBombsUsed = false;
        await ExplainAsync(LocKeys.catchingBombsUsingHint, ct);
        CatchWindow.S.EnableAbilityBombsTutorialArrow(true);
        canUseExplosionBombs = true;
        await UntilAsync(() => isCatchingBombsUsed, ct);
        canUseExplosionBombs = false;
        TutorialHintType2.CatchingBombsUsing.MakeCompleted();
        GoOn();
    }

    private async Task TeachPowerMeterAsync(CancellationToken ct)
    {
        if (TutorialHintType2.NewCatchingFirstTime.IsCompleted())
            return;
        await ExplainAsync(LocKeys.newCatchingFirstTimeHint, ct);
        TutorialHintType2.NewCatchingFirstTime.MakeCompleted();
        GoOn();
    }

    /// <summary>Holds everything, shows the creature, and waits until the player has read.</summary>
    private async Task ExplainAsync(LocKey message, CancellationToken ct)
    {
        timeController.IsPaused = true;
        CatchWindow.S.JoystickPlane.SetAvailable(false);
        RotateCameraToCreature();
        var read = TutorialOverlay.S.ShowTutorialMessageAndWait(message, TutorialOverlay.MessageType.Dialog, showMentor: false);
        await UntilAsync(() => !read.KeepWaiting, ct);
    }

    private void GoOn()
    {
        CatchWindow.S.JoystickPlane.SetAvailable(Desc!.cType != CatchType.PowerMeter);
        timeController.IsPaused = false;
    }

    private static async Task UntilAsync(Func<bool> condition, CancellationToken ct)
    {
        while (!condition())
        {
            await Frame.Next();
            ct.ThrowIfCancellationRequested();
        }
    }
}
