using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace OrvikClient.Catching;

/// <content>What each step does, and the way out of the scene.</content>
public sealed partial class CatchManager
{
    /// <summary>The player sees the creature's front at an angle when it is caught.</summary>
    private const float FinalTurn = 10;

    /// <summary>Less is as good as looking at it.</summary>
    private const float Facing = 1;

    private static readonly Params_Startup paramsStartup = new();
    private static readonly Params_Win paramsWin = new();
    private static readonly Params_Failed paramsFailed = new();

    private bool IsExorcism => Desc!.cType.IsExorcism();

    /// <summary>Leaves the scene for the map, or for another try.</summary>
    public async Task DoExit(bool replayNeeded, SingleItemData? requestedSpecialOffer, bool goToCollection)
    {
        if (replayNeeded)
        {
            Desc!.IsReplay = true;
            await LeaveAsync(() => StateManager.S.ReplayCreatureCatchAsync(Desc));
        }
        else
        {
            await LeaveAsync(() => MakeMapDesc(requestedSpecialOffer, goToCollection) is { } map
                ? StateManager.S.SwitchToGlobalMapAsync(map)
                : Task.CompletedTask);
        }
    }

    /// <summary>The player leaves the catch, which is lost with that. False when it was decided before.</summary>
    public bool OnCatchExited()
    {
        if (IsDecided)
            return false;
        GiveUp();
        Silence();
        RemoveCreature();
        return true;
    }

    protected override Task RunStepAsync(StepType step, CancellationToken ct) => step switch
    {
        StepType.Startup => State_StartupAsync(ct),
        StepType.Catch => State_CatchAsync(ct),
        StepType.Win => EndAsync(isWin: true, State_WinAsync(ct)),
        StepType.Failed => EndAsync(isWin: false, State_FailedAsync(ct)),
        _ => Task.CompletedTask,
    };

    private async Task State_StartupAsync(CancellationToken ct)
    {
        SoundManager.S?.Vibrate();
        if (Desc!.cType == CatchType.PowerMeter)
        {
            CatchWindow.S.AttackPowerMeter.Init(OnMissedTimer);
            SetPowerMeterBaseParameters();
        }

        IsShooting = false;
        await Frame.Delay(paramsStartup.waitTimeSec, ct);
        if (!targetCreature.IsAlive())
            return;
        CurrentStep = StepType.Catch;
        targetCreature.StartCatching();
        if (!DebugMode)
            ReportStart();
    }

    private async Task State_CatchAsync(CancellationToken ct)
    {
        bool isPowerMeter = Desc!.cType == CatchType.PowerMeter;
        if (!DebugMode && TutorialManager.TutorialCompleted && !IsExorcism && !isPowerMeter)
            await TeachAsync(ct);
        if (!isPowerMeter)
            return;
        await TeachPowerMeterAsync(ct);
        (autoRotateCameraTimer, autoRotateCameraSpeed) = (CatchTimer, paramsWin.cameraAutoRotSpeed);
        CatchWindow.S.AttackPowerMeter.Play();
    }

    private async Task State_WinAsync(CancellationToken ct)
    {
        Silence();
        CatchWindow.S.SpawnFlyingText(IsExorcism ? LocKeys.catchExorcismCompletedText : LocKeys.catchCompletedText);
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, soundSuccess);
        var creature = targetCreature!;
        creature.DoCatchCompleted();
        var place = creature.View.Node.Position;
        var wave = ParticleFx.CloneAndPlaySingle(creature.View.FinalCatchingFXPrefab, Node, place with { Y = 0 });
        hand.PutAway();

        // The last numbers can be read before the picture moves.
        while (FlyingNumbers.S.HasTexts)
        {
            await Frame.Next();
            ct.ThrowIfCancellationRequested();
        }

        Present(creature);
        await LookAtCreatureAsync(paramsWin.rotateTimeSec, paramsWin.cameraAutoRotSpeed, ct);
        CatchWindow.S.HideContents();
        wave?.StartFadeFx();
        await Frame.Delay(paramsWin.waveFadeTimeSec, ct);
        creature.PlayCatchedFx(catchedFxPrefab);
        await Frame.Delay(paramsWin.dissolveTimeSec, ct);
    }

    private async Task State_FailedAsync(CancellationToken ct)
    {
        Silence();
        CatchWindow.S.SpawnFlyingText(IsExorcism ? LocKeys.catchExorcismFailedText : LocKeys.catchFailedText);
        var camera = mainCamera.Node;
        _ = camera.MoveToWorld(camera.Position with { Y = paramsFailed.finalCameraHeight }, paramsFailed.riseTimeSec).Eased(Ease.OutCubic);
        await LookAtCreatureAsync(paramsFailed.riseTimeSec, paramsFailed.cameraAutoRotSpeed, ct);
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, soundFailed);
        targetCreature.OrNone()?.DoCatchCompleted();
        targetCreature.OrNone()?.PlayRunAwayFx(disappearedFxPrefab);
        await Frame.Delay(paramsFailed.waitTimeSec, ct);
    }

    private Task EndAsync(bool isWin, Task show)
    {
        // The rules hear of it at once: who closes the game now keeps what he has caught.
        var report = ReportAsync(isWin);
        return EndAsync(show, () => ShowResultAsync(report, isWin, playerExited: false, ExitCT), async result =>
        {
            if (isWin)
                CatchWindow.S.Owner.SetActive(false);
            await DoExit(!isWin && result.replayNeeded, isWin ? null : result.requestedSpecialOffer, result.goToCollection);
        });
    }

    /// <summary>Music, frost and beam end.</summary>
    private void Silence()
    {
        SoundManager.S?.PlayMusic(SoundManager.Music.None);
        ApplyFreezeAbility(false);
        IsShooting = false;
    }

    /// <summary>Camera and creature take their places for the last picture.</summary>
    private void Present(CatchableCreature creature)
    {
        var camera = mainCamera.Node;
        var center = creature.CalcCreatureCenter();
        var ahead = Vector3.Normalize(center - camera.Position);
        var place = (center - ahead * paramsWin.finalCameraDistance) with { Y = paramsWin.finalCameraHeight };
        camera.MoveToWorld(place, paramsWin.rotateTimeSec).Eased(Ease.OutCubic);
        var (body, turn) = (creature.View.Node, Rotation.Look(-ahead with { Y = 0 }) * Rotation.FromEuler(0, FinalTurn, 0));
        body.TurnTo(turn, paramsWin.rotateTimeSec).Eased(Ease.OutCubic);
        body.MoveTo(body.LocalPosition with { Y = paramsWin.rise }, paramsWin.rotateTimeSec * 2).Eased(Ease.InOutCubic);
    }

    /// <param name="seconds">At least so long, while the camera moves.</param>
    /// <param name="degPerSec">How fast it turns.</param>
    /// <param name="ct">Ends it.</param>
    private async Task LookAtCreatureAsync(float seconds, float degPerSec, CancellationToken ct)
    {
        float end = Frame.Time + seconds;
        while (targetCreature.IsAlive())
        {
            float left = IsAutoRotating ? 0 : RotateCameraToCreature(degPerSec);
            if (left < Facing && Frame.Time >= end)
                return;
            await Frame.Next();
            ct.ThrowIfCancellationRequested();
        }
    }

    private void RemoveCreature()
    {
        if (!targetCreature.IsAlive())
            return;
        targetCreature.View.OnFxHit -= TargetCreature_OnFxHit;
        targetCreature.Owner.Destroy();
        targetCreature = null;
    }

    private GlobalMapDesc? MakeMapDesc(SingleItemData? offer, bool goToCollection)
    {
        bool isWin = CurrentStep == StepType.Win;
        switch (Desc!.cType)
        {
            case CatchType.Mission:
                return new GlobalMapDesc
                {
                    RequestedSpecialOffer = offer,
                    WindowMode = MainWindowModeType.Campaign,
                    CampaignType = Desc.CampaignType,
                    SwitchingReason = isWin ? SwitchingReason.WonCampaignCatching : SwitchingReason.LoseCampaignCatching,
                };
            case CatchType.Exorcism or CatchType.ExorcismGlobalEvent:
                return new GlobalMapDesc
                {
                    RequestedSpecialOffer = offer,
                    SwitchingReason = isWin ? SwitchingReason.WonExorcismCatching : SwitchingReason.LoseExorcismCatching,
                    ShowInterstitial = true,
                };
            case CatchType.Auto:
                return null;
            case <= CatchType.PowerMeter:
                return new GlobalMapDesc
                {
                    RequestedSpecialOffer = offer,
                    WindowMode = goToCollection ? MainWindowModeType.Creatures : MainWindowModeType.Map,
                    SwitchingReason = isWin ? SwitchingReason.WonCatching : SwitchingReason.LoseCatching,
                    ShowInterstitial = Desc.cType != CatchType.Tutorial,
                };
            default:
                GameManager.Quit();
                return null;
        }
    }

    private sealed record Params_Startup(float waitTimeSec = 2, float cameraCorrectionY = 1.45f);

    private sealed record Params_Win(
        float rotateTimeSec = 1, float waveFadeTimeSec = 1, float dissolveTimeSec = 2, float finalCameraDistance = 7.5f, float cameraAutoRotSpeed = 90,
        float finalCameraHeight = 2.4f, float rise = 0.75f);

    private sealed record Params_Failed(
        float waitTimeSec = 2, float cameraAutoRotSpeed = 90, float finalCameraHeight = 3, float riseTimeSec = 0.5f);
}
