using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Bag;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>
/// The map's interface, below every other window: tools at the edges, labels over what stands on the map, and a panel about the thing that the
/// player has tapped on.
/// </summary>
public sealed partial class MainWindow : BaseWindow, ITopPanelHider
{
    private readonly Fader pMap;
    private readonly Control btInventory;
    private readonly SceneObject pTop100;
    private readonly SceneObject pGoToStartPoint;
    private readonly Fader pTapToMove;
    private readonly SceneObject pMapLoading;
    private readonly SearchCreatureButton searchCreature;
    private readonly MapIcons icons;
    private readonly ConsumableItemIconsController consumableItemIconsController;

    /// <summary>Whoever has grown to this level knows how to walk.</summary>
    private readonly int walkerLevel = 3;

    /// <summary>Seconds after which a new player who does nothing learns how to walk.</summary>
    private readonly float idleTime = 5;

    [NotCopied]
    private bool isMapUIEnabled = true;

    /// <summary>Below 0 while it stands still.</summary>
    private float idleTimer = -1;

    /// <summary>Of the notice that the map can't be loaded, in seconds of the game; 0 for none.</summary>
    private float mapLoadingBannerAutoHideTime;

    private float mapLoadingBannerCooldownEndTime;

    public enum BannerType
    {
        MapLoading = 0,
        CreaturesUpdating = 1,
    }

    /// <summary>From then on the game's events are applied.</summary>
    [NotCopied]
    public bool GameFullyLoaded { get; set; }

    /// <summary>Switches between walking by tapping and following the device.</summary>
    public Component? GPSLinkButton => btGpsLink;

    public Component? InventoryButton => btInventory;

    public SearchCreatureButton SearchCreature => searchCreature;

    public bool ShowTopPanel => TutorialManager.CanShowUI;

    public bool ShowButtonsPanel => isMapUIEnabled && TutorialManager.CanShowUI;

    protected override WindowStyle InternalWindowStyle => WindowStyle.TransparentInput | WindowStyle.IgnorePopAllWindows;

    private static float Now => Frame.Time;

    private static SettingsData Settings => StaticData.S.Settings;

    /// <summary>Shows or hides everything that lies over the map.</summary>
    public void EnableMapUI(bool v)
    {
        if (isMapUIEnabled == v)
            return;
        isMapUIEnabled = v;
        if (v)
            pMap.FadeIn();
        else
            pMap.FadeOut();
        TopPanelOverlay.S?.UpdateView();
    }

    /// <summary>The player does something: he needs no hint what to do.</summary>
    public void ResetIdleTimer()
    {
        pTapToMove.FadeOut();
        idleTimer = TutorialManager.TutorialActive ? -1 : idleTime;
    }

    /// <summary>Whether the map can be loaded is looked at each frame.</summary>
    public void ShowMapLoadingBanner(BannerType type, bool instant)
    {
    }

    public void HideMapLoadingBanner()
    {
    }

    public void OnInventoryButtonClick() => WindowManager.S.PushWindowOnce<InventoryWindow>();

    public void OnTop100ButtonClick()
    {
        if (Client.S.Lobby.IsConnected)
            WindowManager.S.PushWindowOnce<LeaderboardsWindow>(new LeaderboardsWindow.WindowArgs { IsOpenedFromMainWindow = true });
        else
            ShowLeaderboardOfflineDialogAsync().RunInParrallel(configureAwait: true);
    }

    public void OnGoToStartPointClick()
    {
        MapLocationController.S?.SetInitialPosition();
        UpdateGoToStartPoint();
    }

    /// <summary>The player has seen it; it does not come again at once.</summary>
    public void OnMapLoadingBannerClick()
    {
        pMapLoading.SetActive(false);
        mapLoadingBannerAutoHideTime = 0;
        mapLoadingBannerCooldownEndTime = Now + Settings.HUDNoInternetConnectionBannerCooldownInSeconds;
    }

    public override void OnBackButtonPressed()
    {
        if (MapPlaceManager.S is { HasSelection: true })
            CloseMapInfoPanel();
    }

    protected override void OnAfterShow()
    {
        WindowManager.S.OnAfterWindowOpened += UpdateMainCamera;
        WindowManager.S.OnWindowClosed += UpdateMainCamera;
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        FollowLocation();
        ResetIdleTimer();
        isMapUIEnabled = true;
        pMap.Show();
        pMapLoading.SetActive(false);
        searchCreature.Init();
        consumableItemIconsController.Owner.SetActive(false);
        var panel = WindowManager.S.ShowOverlay<TopPanelOverlay>()!;
        panel.OnModeChanged += OnModeChanged;
        panel.SetEnergyView();
        panel.ResetToStartIntroUIAnimation();
        if (Args<WindowArgs>()?.GlobalMapDesc is { } desc)
            Restore(panel, desc);
        UpdateGPSStatusView();
        UpdateGoToStartPoint();
        TryResumeUserEvents();
    }

    protected override void OnUpdate(float dt)
    {
        UpdateMapLoadingBanner();
        CountIdleTime(dt);
    }

    protected override void OnBeforeHide()
    {
        // What the player was asked here is no question any more where he goes now.
        DialogOverlay.S?.CancelDialog();
        PutPanelAway();
        UnfollowLocation();
        if (WindowManager.S is { } windows)
        {
            windows.OnAfterWindowOpened -= UpdateMainCamera;
            windows.OnWindowClosed -= UpdateMainCamera;
            TopPanelOverlay.S?.OnModeChanged -= OnModeChanged;
            windows.HideOverlay<TopPanelOverlay>();
        }

        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
    }

    protected override void OnAddedToCache()
    {
        idleTimer = -1;
        searchCreature.StopSearchCreatureTimer();
        GameFullyLoaded = false;
    }

    /// <summary>Comes back to the screen that the player has left, or else to the plain map.</summary>
    private static void Restore(TopPanelOverlay panel, GlobalMapDesc desc)
    {
        bool isThere = desc is { WindowMode: MainWindowModeType.Campaign, CampaignType: { } campaign }
            ? panel.SwitchToCampaignWindowMode(campaign)
            : panel.SwitchToWindowMode(desc.WindowMode);
        if (!isThere)
            panel.SwitchToWindowMode(MainWindowModeType.Map);
        if (desc.SwitchingReason is SwitchingReason.WonCatching or SwitchingReason.WonCampaignCatching)
            UserEventsQueue.S?.TryAddEvent(UiUserEvent.RateGame);
    }

    private static async Task ShowLeaderboardOfflineDialogAsync()
    {
        var answer = await DialogOverlay.S.ShowModalDialogAsync(
            LocKeys.mainTop100, LocKeys.serverConnectionLeaderboard, LocKeys.ui_btClose, LocKeys.btConnectionTryAgain);
        if (answer == DialogResultType.SecondButton)
            TopPanelOverlay.ReloadMap(MainWindowModeType.Map);
    }

    private void OnModeChanged(MainWindowModeType mode)
    {
        ResetIdleTimer();
        HideMapInfoPanel(instant: true, resumeUserEvents: false);
        UpdateMainCamera(this);
        EnableMapUI(mode == MainWindowModeType.Map);
    }

    /// <summary>Below other windows the map stays as it was seen last.</summary>
    private void UpdateMainCamera(BaseWindow changed) => MapEnvironmentController.S?.MainCamera.Enabled = WindowManager.S.IsTopWindow<MainWindow>();

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Progress))
            UpdateGoToStartPoint();
    }

    /// <summary>Who has strayed in the stone world and has no energy left can return to where he began.</summary>
    private void UpdateGoToStartPoint() => pGoToStartPoint.SetActive(
        TutorialManager.TutorialCompleted
        && ClientProfile.S.GetResource(ResourceType.StoneEnergy) <= 0
        && MapLocationController.S is { LastKnownInitialPosition: { } start, ActualPosition: { } here, IsGPSLocationMode: false }
        && start.DistanceFromPoint(here) >= Client.S.Profile.CalcCatchingDistance() + Settings.MapStartingPositionDistanceDelta);

    private void UpdateMapLoadingBanner()
    {
        if (pMapLoading.ActiveSelf && mapLoadingBannerAutoHideTime != 0 && Now >= mapLoadingBannerAutoHideTime)
            OnMapLoadingBannerClick();

        // Below another window nobody would read it.
        bool isNeeded = TutorialManager.TutorialCompleted
            && Map3D.S is { HasTileDownloadingFailed: true }
            && Now > mapLoadingBannerCooldownEndTime
            && WindowManager.S.IsTopWindow(this);
        if (isNeeded == pMapLoading.ActiveSelf)
            return;
        pMapLoading.SetActive(isNeeded);
        mapLoadingBannerAutoHideTime = isNeeded ? Now + Settings.HUDNoInternetConnectionBannerAutoHideTimeInSeconds : 0;
    }

    /// <summary>Whoever only stands on the free map learns that a tap makes him walk.</summary>
    private void CountIdleTime(float dt)
    {
        bool isFree = WindowManager.S.IsTopWindow(this)
            && TopPanelOverlay.S is { WindowMode: MainWindowModeType.Map }
            && MapLocationController.S is { IsGPSLocationMode: false }
            && MapPlaceManager.S is not { HasSelection: true }
            && TutorialOverlay.S is not { IsMessageVisible: true };
        if (!isFree)
        {
            if (idleTimer != idleTime)
                ResetIdleTimer();
        }
        else if (idleTimer > 0 && GameFullyLoaded && CharacterViewController.S is not { IsMoving: true })
        {
            idleTimer -= dt;
            if (idleTimer > 0)
                return;
            idleTimer = -1;
            if (ClientProfile.S.Progress.Level < walkerLevel && !ClientSettings.HasWalked.Value)
                pTapToMove.FadeIn();
        }
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public GlobalMapDesc? GlobalMapDesc { get; set; }
    }
}
