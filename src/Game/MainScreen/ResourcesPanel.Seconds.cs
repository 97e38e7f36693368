using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <content>What changes by itself: energy that comes back, the world's name, and trouble with the position.</content>
public sealed partial class ResourcesPanel
{
    private const float GPSHintDelay = 5;

    private static readonly LibCore.Running.PerGame<bool> GPSProblemsHintShown = new(() => false);

    private readonly SceneObject pEnergyRestore;
    private readonly Image restoringResIcon;
    private readonly Text lbPlusEnergyAmount;
    private readonly Text lbEnergyRestoreTimer;
    private readonly SceneObject btSettings;
    private readonly BadgeView settingsButtonBadge;

    /// <summary>When trouble with the position was first seen; 0 while there is none.</summary>
    private float lastKnownGPSProblemsTime;

    private bool isEnergyRestoreTimerShowing;

    /// <summary>The hint comes once a run.</summary>
    public static bool SessionWasGPSProblemsHintShown
    {
        get => GPSProblemsHintShown.Value;
        private set => GPSProblemsHintShown.Value = value;
    }

    /// <summary>The main screen has changed, or what the player looks at on the map.</summary>
    public void WindowModeChanged(MainWindowModeType buttonType)
    {
        bool isMap = buttonType == MainWindowModeType.Map;
        pMapLayer.SetActive(isMap && MapPlaceManager.S?.SelectedPlace == null && WindowManager.S.IsTopWindow<MainWindow>());
        ShowLayerName();
        btSettings.SetActive(isMap && (!TutorialManager.TutorialCompleted || Player.Base.CharacterDataRef != null));
        UpdateSettingsButtonBadge();
    }

    /// <summary>Marks the settings while the player should be where his device is, and the device doesn't know.</summary>
    public void UpdateSettingsButtonBadge() => settingsButtonBadge.UpdateView(
        btSettings.ActiveSelf
        && MapLocationController.S is { MapLayer: not MapLayerType.StoneWorld, IsGPSLocationMode: true, IsNoGPSMap: true } location
        && (location.GPSPermissionStatus != PermissionResultType.PERMISSION_GRANTED || location.GPSStatus != LocationManager.ServiceStatus.Initializing));

    private void Subscribe()
    {
        Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;
        Localizer.OnLanguageChanged += ShowLayerName;
        if (MapLocationController.S is not { } location)
            return;
        location.OnMapModeChanged += S_OnMapModeChanged;
        location.OnGPSStateChanged += S_OnGPSStateChanged;
        location.OnGPSPermissionChanged += UpdateSettingsButtonBadge;
        location.OnGPSLocationModeChanged += UpdateSettingsButtonBadge;
    }

    private void Unsubscribe()
    {
        if (Client.S?.GameEvents is { } events)
            events.OnSecondsTick -= GameEvents_OnSecondsTick;
        Localizer.OnLanguageChanged -= ShowLayerName;
        if (MapLocationController.S is not { } location)
            return;
        location.OnMapModeChanged -= S_OnMapModeChanged;
        location.OnGPSStateChanged -= S_OnGPSStateChanged;
        location.OnGPSPermissionChanged -= UpdateSettingsButtonBadge;
        location.OnGPSLocationModeChanged -= UpdateSettingsButtonBadge;
    }

    private void S_OnMapModeChanged(MapGameMode mode) => UpdateSettingsButtonBadge();

    private void S_OnGPSStateChanged(LocationManager.ServiceStatus status) => UpdateSettingsButtonBadge();

    private void ShowLayerName() => lbMapLayer.Value = CurrentLayerData?.LocName ?? "";

    private void GameEvents_OnSecondsTick()
    {
        CheckAndUpdateEnergyRestore();
        int energy = Player.GetResource(ResourceType.StoneEnergy);
        if (!IsAnimating && energyCounterType?.resType == ResourceType.StoneEnergy && energy != lastProcessedEnergyValue)
        {
            Count(evEnergyCounter, imgEnergy, lastProcessedEnergyValue = energy, UIAnimationGlobals.S.CounterLabelAnimTime);
            UpdateAnimatedValues();
        }

        TellGPSProblems();
        pCharacterAvatarAndLevel.SetVIPModeStatus(GameManager.S.IsVIPModeActive());
    }

    private void TellGPSProblems()
    {
        bool hasProblems = settingsButtonBadge.Owner.ActiveInHierarchy;
        if (hasProblems && !SessionWasGPSProblemsHintShown && TopPanelOverlay.CanShowTutorialMessage())
        {
            if (lastKnownGPSProblemsTime == 0)
            {
                lastKnownGPSProblemsTime = Frame.Time;
            }
            else if (Frame.Time - lastKnownGPSProblemsTime > GPSHintDelay)
            {
                TutorialOverlay.S.ShowHintFor(settingsButtonBadge, Localizer.Get(LocKeys.mapGPSIssues), TutorialOverlay.HintSide.Bottom, 0, completeOnShow: true);
                lastKnownGPSProblemsTime = 0;
                SessionWasGPSProblemsHintShown = true;
            }
        }
        else if (!hasProblems && TutorialOverlay.S is { IsMessageVisible: true, CurrentOffsetType: TutorialOverlay.OffsetType.GPSIssuesHint } overlay)
        {
            lastKnownGPSProblemsTime = 0;
            overlay.CloseMessage();
        }
    }

    /// <summary>Who has run out of energy sees when more comes, until it has come.</summary>
    private void CheckAndUpdateEnergyRestore()
    {
        if (energyCounterType is not { Data: { } data } shown)
            return;
        int amount = Player.GetResource(shown.resType);
        isEnergyRestoreTimerShowing = amount <= 0 || (isEnergyRestoreTimerShowing && amount < data.RestorationValue);
        // The last second is never seen: the energy is there by then.
        int seconds = isEnergyRestoreTimerShowing ? Client.S.Profile.GetEnergyRestoreTimeSec() - 1 : 0;
        if (isEnergyRestoreTimerShowing && seconds < 0)
            return;
        EnableRestoringEnergyPanel(seconds >= 1, shown, data);
        if (seconds >= 1)
            lbEnergyRestoreTimer.Value = FormatUtils.FormatTimerDynamicShort(seconds);
    }

    private void EnableRestoringEnergyPanel(bool v, ResourceParameters shown, ResourceData data)
    {
        if (pEnergyRestore.ActiveSelf == v)
            return;
        pEnergyRestore.SetActive(v);
        lbPlusEnergyAmount.Value = $"+{data.RestorationValue}";
        restoringResIcon.Src = shown.defaultIcon;
    }
}
