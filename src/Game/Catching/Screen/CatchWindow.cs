using OrvikClient.App;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.Catching.AttackPowerMeterButton;
using static OrvikClient.Catching.CatchManager;

namespace OrvikClient.Catching;

/// <summary>
/// What lies over a catch: name, health, time, elements, bombs. It belongs to the scene, not to the windows, and follows the steps of the catch.
/// </summary>
public sealed partial class CatchWindow : Singleton<CatchWindow>
{
    private readonly UIRarityHeader lbName;
    private readonly CreatureProgressBar creatureProgressBar;
    private readonly Image? weaknessPanel;
    private readonly JoystickScreenSensor joystickSensor;
    private readonly GesturesScreenSensor gesturesSensor;
    private readonly CatchMagicButtons buttons;
    private readonly CatchMagicSpinner spinner;
    private readonly CatchAbilityButton abilityFreeze;
    private readonly CatchAbilityButton abilityMagic;
    private readonly SceneObject abilityFreezeTutorialArrow;
    private readonly SceneObject abilityBombsTutorialArrow;
    private readonly SceneObject pDefaultJoystick;
    private readonly SceneObject pTutorialJoystick;
    private readonly SceneObject pAttackPowerMeter;
    private readonly AttackPowerMeterButton attackPowerMeterButton;
    private readonly Text lbPowerMeterTip;
    private readonly SceneObject tapToShoot;
    private readonly float tapToShotTimeSec = 5;
    private readonly TextFadeAnimator pWait;
    private readonly SceneObject btExit;
    private readonly SceneObject btSettings;
    private readonly SceneObject nonUtilityContents;
    private readonly FlyingNumbersSpawner flyingNumbers;
    private readonly Color critTextColor = Color.White;
    private readonly Color superCritTextColor = Color.White;
    private readonly Color missTextColor = Color.White;
    private readonly AudioClip? soundCountdownStart;
    private readonly AudioClip? soundCatchStarted;
    private readonly AudioClip? soundPowerMeterMiss;
    private readonly AudioClip? soundPowerMeterNormal;
    private readonly AudioClip? soundPowerMeterCrit;
    private readonly AudioClip? soundPowerMeterSuperCrit;

    private float tapToShotTimer = -1;
    private bool allowPowerMeterTip = true;

    public JoystickScreenSensor JoystickPlane => joystickSensor;

    public AttackPowerMeterButton AttackPowerMeter => attackPowerMeterButton;

    /// <summary>In pixels.</summary>
    public Vector2 CreatureAttackProtectionButtonPos => Owner.GetCanvas()!.ToPixels(pCreatureAttackProtectionButton.Node.Position.ToXY());

    public void InitCreatureHPBar() => creatureProgressBar.Init(CatchManager.S.HpValue, CatchManager.S.HpMaxValue);

    public void EnableAbilityFreezeTutorialArrow(bool v) => abilityFreezeTutorialArrow.SetActive(v);

    public void EnableAbilityBombsTutorialArrow(bool v) => abilityBombsTutorialArrow.SetActive(v);

    /// <summary>The catch is won: only the picture counts.</summary>
    public void HideContents() => nonUtilityContents.SetActive(false);

    public void UpdateControlMode(ClientSettings.CatchMode mode)
    {
        bool isStatic = mode == ClientSettings.CatchMode.StaticControls;
        gesturesSensor.Owner.SetActive(isStatic);
        joystickSensor.IsAutomatic = !isStatic;
        joystickArea.Owner.SetActive(!isStatic);
        buttons.UpdateControlMode(mode);
        spinner.UpdateControlMode(mode);
    }

    /// <summary>A word in the middle of the screen; several stand below each other.</summary>
    public void SpawnFlyingText(LocKey text, Color? overrideColor = null)
    {
        const float line = -100;
        int count = flyingNumbers.Count;
        Vector3? place = count == 0 ? null : new Vector3(0, line * count, 0);
        flyingNumbers.SpawnText(PresetType.None, Localizer.Get(text), worldPos: place, overrideColor: overrideColor, dontConvertPos: true);
    }

    public void ProcessPowerMeterAttack(PowerMeterState state)
    {
        var (sound, text, color) = state switch
        {
            PowerMeterState.Normal => (soundPowerMeterNormal, default(LocKey?), default(Color)),
            PowerMeterState.Crit => (soundPowerMeterCrit, LocKeys.catchCrit, critTextColor),
            PowerMeterState.SuperCrit => (soundPowerMeterSuperCrit, LocKeys.catchSuperCrit, superCritTextColor),
            PowerMeterState.Miss => (soundPowerMeterMiss, LocKeys.catchMiss, missTextColor),
            _ => default,
        };
        PlaySound(sound);
        if (text is { } key)
            SpawnFlyingText(key, color);
    }

    public void OnFreezeBombButtonDown() => CatchManager.S.DoFreezeAbility();

    public void OnFireBombButtonDown() => CatchManager.S.DoMagicAbility();

    public void OnCreatureAttackClick() => CatchManager.S.DoCreatureAttackFailed();

    public void OnPowerMeterClick()
    {
        allowPowerMeterTip = false;
        lbPowerMeterTip.Owner.SetActive(false);
        CatchManager.S.DoAttackByPowerMeter();
    }

    public void OnSettingsClick() => WindowManager.S.PushWindowOnce<SettingsWindow>(
        new SettingsWindow.WindowArgs { ShowARButton = false, DisableCatchButton = TutorialManager.TutorialActive });

    public void OnExit() => DoExitAsync().RunInParrallel(configureAwait: true);

    protected override void OnStart()
    {
        foreach (var hidden in new[] { lbPowerMeterTip.Owner, tapToShoot, lbEndTimer.Owner, pCreatureAttackProtectionButton.Owner, pAttackPowerMeter })
            hidden.SetActive(false);
        buttons.SetArrowTextVisibilty(false);
        var catching = CatchManager.S;
        catching.OnCurrentStepChanged += S_OnCatchStepChanged;
        catching.OnIsShootingChanged += S_OnIsShootingChanged;
        joystickSensor.OnClick += JoystickSensor_OnClick;
        Client.S?.GameEvents.OnSecondsTick += UpdateTimers;
        Localizer.OnLanguageChanged += ShowName;
        bool isTutorial = TutorialManager.TutorialActive;
        foreach (var bomb in new[] { abilityFreeze, abilityMagic })
            bomb.Owner.SetActive(!isTutorial);
        pTutorialJoystick.SetActive(isTutorial);
        pDefaultJoystick.SetActive(!isTutorial);
        HidePanels();
        S_OnCatchStepChanged();
        UpdateControlMode(catching.CatchControlsMode);
        EnableAbilityFreezeTutorialArrow(false);
        EnableAbilityBombsTutorialArrow(false);
        UpdateTimers();
    }

    protected override void OnDestroy()
    {
        Client.S?.GameEvents.OnSecondsTick -= UpdateTimers;
        Localizer.OnLanguageChanged -= ShowName;
        if (CatchManager.S is { } catching)
        {
            catching.OnCurrentStepChanged -= S_OnCatchStepChanged;
            catching.OnIsShootingChanged -= S_OnIsShootingChanged;
        }

        base.OnDestroy();
    }

    protected override void OnUpdate()
    {
        var catching = CatchManager.S;
        if (catching is not { CurrentStep: StepType.Startup or StepType.Catch, Desc: not null })
            return;
        creatureProgressBar.SetDelta(catching.HpValue);
        if (catching.DebugMode || catching.CatchTimer <= catching.CatchParameters.lastTimeSec)
            UpdateTimers();
        if (catching.CurrentStep != StepType.Catch)
            return;
        UpdateTapToShoot();
        if (catching.Desc.cType == CatchType.PowerMeter)
            lbPowerMeterTip.Owner.SetActive(allowPowerMeterTip && attackPowerMeterButton.ShouldShowTip);
    }

    private static void PlaySound(AudioClip? clip) => SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, clip);

    private void ShowName() => lbName.SetText(CatchManager.S.CreatureName);

    private void S_OnCatchStepChanged()
    {
        var catching = CatchManager.S;
        var step = catching.CurrentStep;
        switch (step)
        {
            case StepType.NotInit:
                pWait.Owner.SetActive(false);
                break;
            case StepType.Startup:
                lbName.SetView(catching.CreatureRarity);
                ShowName();
                ShowWeakness(catching.CreatureParameters!.Catching.CalcMaxWeaknessType(TutorialManager.TutorialActive));
                (abilityFreeze.Ability, abilityMagic.Ability) = (catching.FreezeAbility, catching.MagicAbility);
                tapToShotTimer = tapToShotTimeSec;
                UpdateTimers();
                PlayUIStartAnim(forward: true);
                AnimateStartupAsync().RunInParrallel(configureAwait: true);
                break;
            case StepType.Catch:
                PlayUIControlsAnim(forward: true);
                break;
            default:
                creatureProgressBar.SetDelta(catching.HpValue);
                lbEndTimer.Owner.SetActive(false);
                danger.Owner.SetActive(false);
                pCreatureAttackProtectionButton.Owner.SetActive(false);
                PlayUIStartAnim(forward: false);
                PlayUIControlsAnim(forward: false);
                break;
        }

        foreach (var button in new[] { btExit, btSettings })
            button.SetActive(step is StepType.Startup or StepType.Catch && TutorialManager.TutorialCompleted);
    }

    private void S_OnIsShootingChanged(bool isShooting)
    {
        tapToShoot.SetActive(false);
        tapToShotTimer = isShooting ? -1 : tapToShotTimeSec;
    }

    /// <summary>Where pressing shoots, players who don't press are told to.</summary>
    private void UpdateTapToShoot()
    {
        if (CatchManager.S.CatchControlsMode != ClientSettings.CatchMode.StaticControls)
            return;
        if (WindowManager.IsUserAnytherePressed())
        {
            tapToShoot.SetActive(false);
            tapToShotTimer = tapToShotTimeSec;
        }
        else if (tapToShotTimer > 0 && (tapToShotTimer -= Frame.Delta) <= 0)
        {
            tapToShotTimer = -1;
            tapToShoot.SetActive(true);
        }
    }

    private void ShowWeakness(MagicElementsType element)
    {
        weaknessPanel?.Owner.SetActive(element != MagicElementsType.None);
        if (element != MagicElementsType.None)
            weaknessPanel?.Src = element.ToString().ToLowerInvariant();
    }

    private async Task AnimateStartupAsync()
    {
        await pWait.PlayAndWaitAsync(soundCountdownStart);
        if (CatchManager.S is not { IsDecided: false } catching)
            return;
        PlaySound(soundCatchStarted);
        SpawnFlyingText(catching.Desc!.cType.IsExorcism() ? LocKeys.catchExorcismBegin : LocKeys.catchBegin);
    }

    private void JoystickSensor_OnClick(JoystickScreenSensor.ClickCountType clickCount)
    {
        var catching = CatchManager.S;
        if (!TutorialManager.TutorialActive && !catching.Desc!.cType.IsExorcism() && catching.Desc.cType != CatchType.PowerMeter
            && ClientSettings.DoubleClickControlMode.Value == ClientSettings.DoubleClickMode.ChangeMagic)
            catching.MagicType = catching.MagicType.GetMagic(1);
    }

    /// <summary>Leaving loses the creature, so the player is asked. Once the catch is decided there is nothing to leave any more.</summary>
    private async Task DoExitAsync()
    {
        var answer = await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgCommonWarning, LocKeys.catchDlgExitText, LocKeys.ui_btNO, LocKeys.ui_btYES);
        if (answer != DialogResultType.SecondButton || CatchManager.S is not { } catching)
            return;
        await catching.LeadOutAsync(async () =>
        {
            if (!catching.OnCatchExited())
                return;
            var result = await catching.ProcessResultAsync(isWin: false, playerExited: true, catching.ExitCT);
            await catching.DoExit(result.replayNeeded, result.requestedSpecialOffer, result.goToCollection);
        });
    }
}
