using OrvikClient.App;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <content>What happens each frame, after everything has moved.</content>
public sealed partial class CatchManager
{
    protected override void OnUpdate()
    {
        AutoRotateCamera();
        if (IsDecided)
            EnableHighliteEffect(v: false);
    }

    protected override void OnLateUpdate()
    {
        if (Desc == null)
            return;
        UpdateHpBar();
        if (CurrentStep != StepType.Catch || IsLeft)
        {
            ReleaseCollFx();
            return;
        }

        UpdateCollFx();
        UpdateBombs(Frame.Delta);
        CameraPositionUpdater?.UpdateCameraPosition();
        var plane = CatchTargetingPlane.S;
        plane.UpdatePosition();
        if (!HandIsAnimated && hand.RefBulletStart is { } start)
            plane.UpdateShootRange(start.Position, lightningSpeed, CatchArenaSettings.S.MaxShootRange, isShooting);
        bool isPowerMeter = Desc.cType == CatchType.PowerMeter;
        if (!isPowerMeter)
            AutoShootController?.UpdateAutoShoot(HasCreatureHit);
        else if (isShooting && !CatchWindow.S.AttackPowerMeter.IsInCooldown)
            IsShooting = false;
        UpdateLightningView();
        if (!PassTime())
            return;
        UpdateHighliteEffect();
        if (damageTimeoutTimer > 0 && (damageTimeoutTimer -= Frame.Delta) <= 0)
            damageTimeoutTimer = NoTime;
        if (!isPowerMeter && isShooting && damageTimeoutTimer < 0)
            DoShotBeam();
    }

    /// <summary>False when the time is over. The last seconds are longer than others.</summary>
    private bool PassTime()
    {
        if (TutorialManager.TutorialActive)
            return true;
        CatchTimer -= timeController.DeltaTime * (CatchTimer <= CatchParameters.lastTimeSec ? CatchParameters.lastTimeK : 1);
        if (CatchTimer > 0)
            return true;
        CatchTimer = 0;
        CurrentStep = StepType.Failed;
        return false;
    }

    private void UpdateHpBar()
    {
        if (bar == null)
            return;
        bool isShown = HpValue >= 1 && CurrentStep == StepType.Catch && targetCreature.IsAlive();
        bar.Owner.SetActive(isShown);
        if (!isShown)
            return;
        bar.Node.LocalPosition = targetCreature!.HpBarPosition;
        bar.Value = (float)HpValue / HpMaxValue;
    }
}
