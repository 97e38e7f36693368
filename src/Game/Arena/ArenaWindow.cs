using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>Battles against other players: three ways to fight, and what the player has reached in them.</summary>
public sealed partial class ArenaWindow : BaseWindow, ITopPanelHider
{
    private const int ShownRewards = 6;

    private readonly Text lbRating;
    private readonly Text lbDuelistPoints;
    private readonly Text lbGladiatorPoints;
    private readonly Image imgRating;
    private readonly Image imgDuelistPoints;
    private readonly Image imgGladiatorPoints;

    [NotCopied]
    private readonly OneAtATime starting = new();

    private bool wasConnected;

    public bool ShowTopPanel => true;

    public bool ShowButtonsPanel => true;

    private static bool IsOnline => Client.S.Lobby.IsConnected;

    public override void OnBackButtonPressed() => TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Map);

    public void OnArenaBattleModeClick(BattleArenaModeType bamType) =>
        starting.RunAsync(() => StartBattleAsync(bamType, autoStart: false)).RunInParrallel(configureAwait: true);

    public void OnArenaRewardsInfoButtonClick() => ShowRewards(Settings.BattleRewardsWin, LocKeys.arenaCommonTitle);

    public void OnGladiatorArenaRewardsInfoButtonClick() => ShowRewards(Settings.GladiatorArenaBattleRewardsWin, LocKeys.gladiatorArenaTitle);

    public void OnArenaInfoButtonClick() => WindowManager.S.PushWindowOnce<ArenaInfoWindow>();

    public void OnLeaderboardsClick() => ShowLeaderboards(LeaderboardTypes.Global);

    public void OnRatingClick() => ShowLeaderboards(LeaderboardTypes.Global);

    public void OnDuelistPointsClick() => ShowLeaderboards(LeaderboardTypes.Duelists);

    public void OnGladiatorPointsClick() => ShowLeaderboards(LeaderboardTypes.GladiatorArena);

    protected override void OnMadeAhead() => InitCurrentBattleModes();

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        TutorialHintType.ArenaAdsWindow.MakeCompleted();
        var events = Client.S.GameEvents;
        events.OnProfileUpdated += GameEvents_OnProfileUpdated;
        events.OnResourcesChanged += GameEvents_OnResourcesChanged;
        events.OnSecondsTick += GameEvents_OnSecondsTick;
        UpdateRatings();
        wasConnected = IsOnline;
        InitCurrentBattleModes();
        if (Args<WindowArgs>() is { AutoStartGladiatorArenaBattle: true })
            starting.RunAsync(() => StartBattleAsync(BattleArenaModeType.GladiatorArena, autoStart: true)).RunInParrallel(configureAwait: true);
        else if (TopPanelOverlay.IsArenaAvailableWithConnection())
            CheckFirstEnterToArenaAsync().RunInParrallel(configureAwait: true);
    }

    protected override void OnLanguageChanged() => UpdateArenaMode();

    protected override void OnBeforeHide()
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            events.OnResourcesChanged -= GameEvents_OnResourcesChanged;
            events.OnSecondsTick -= GameEvents_OnSecondsTick;
        }

        base.OnBeforeHide();
    }

    private static void ShowRewards(RewardDataList? rewards, LocKey title) => WindowManager.S.PushWindowOnce<ChestInfoWindow>(
        new ChestInfoWindow.WindowArgs { Rewards = rewards.FindRarest(ShownRewards), Title = Localizer.Get(title) });

    private static void ShowLeaderboards(LeaderboardTypes type) =>
        WindowManager.S.PushWindowOnce<LeaderboardsWindow>(new LeaderboardsWindow.WindowArgs { Mode = type });

    private void UpdateRatings()
    {
        lbRating.Value = $"{ClientProfile.S.GetResource(ResourceType.Rating)}";
        lbDuelistPoints.Value = $"{ClientProfile.S.GetResource(ResourceType.DuelistPoints)}";
        lbGladiatorPoints.Value = $"{ClientProfile.S.GetResource(ResourceType.GladiatorPoints)}";
    }

    /// <summary>The first visit explains who is good at what, and where to begin.</summary>
    private async Task CheckFirstEnterToArenaAsync()
    {
        await Frame.Next();
        if (!IsVisible || !TopPanelOverlay.IsArenaAvailableWithConnection() || TutorialHintType2.ArenaFirstTimeHint.IsCompleted())
            return;
        TutorialHintType2.ArenaFirstTimeHint.MakeCompleted();
        await WindowManager.S.PushModalWindowAsync<ArenaInfoWindow>();
        if (WindowManager.S.IsTopWindow(this))
            TutorialOverlay.S.ShowHintFor(
                modeItems[BattleArenaModeType.Arena],
                Localizer.Get(SoftTutorialHints.GetKey(TutorialHintType.ArenaBattleHint)),
                TutorialOverlay.HintSide.Bottom,
                TutorialHintType.ArenaBattleHint,
                showMentor: true,
                completeOnShow: true);
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & ProfileUpdateFlags.Progress) != 0)
        {
            UpdateRatings();
            UpdateGladiatorMode();
        }

        if ((changes & ProfileUpdateFlags.Arena) != 0)
            UpdateChaosDungeonMode();
    }

    private void GameEvents_OnResourcesChanged(ResourceChangeRecord[] changes)
    {
        Count(ResourceType.Rating, lbRating, imgRating);
        Count(ResourceType.DuelistPoints, lbDuelistPoints, imgDuelistPoints);
        Count(ResourceType.GladiatorPoints, lbGladiatorPoints, imgGladiatorPoints);

        void Count(ResourceType type, Text label, Image icon)
        {
            if (Array.Find(changes, x => x.ResourceType == type) is not { } change)
                return;
            UIItemsAnimationManager.ChangeValue(label, change.OldValue, change.NewValue, UIAnimationGlobals.S.CounterLabelAnimTime);
            UIItemsAnimationManager.Pulse(icon, 1, 1.25f, UIAnimationGlobals.S.ImagePulseTime);
        }
    }

    private void GameEvents_OnSecondsTick()
    {
        if (wasConnected == IsOnline)
            return;
        wasConnected = IsOnline;
        InitCurrentBattleModes();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>A battle among gladiators starts at once.</summary>
        public bool AutoStartGladiatorArenaBattle { get; init; }
    }
}
