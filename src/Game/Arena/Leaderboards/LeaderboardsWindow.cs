using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>Who is best: one of the three leaderboards, what its places bring, and where the player stands.</summary>
public sealed partial class LeaderboardsWindow : PopupWindow
{
    /// <summary>A prize that waits is shown first for the first of them.</summary>
    private static readonly LeaderboardTypes[] leaderboardTypesPriorities = [LeaderboardTypes.GladiatorArena, LeaderboardTypes.Duelists, LeaderboardTypes.Global];

    private readonly SceneObject pOutsiderPlayer;
    private readonly Text lbOutsiderPlayerPlace;
    private readonly Text lbOutsiderPlayerName;
    private readonly Text lbOutsiderPlayerScore;
    private readonly Image lbOutsiderPlayerScoreIcon;
    private readonly SceneObject pLeaderboardTimer;
    private readonly Text lbLeaderboardTimer;
    private readonly UIButtonTab btGlobalLeaderboard;
    private readonly UIButtonTab btDuelistsLeaderboard;
    private readonly UIButtonTab btGladiatorArenaLeaderboard;

    /// <summary>The one that is shown.</summary>
    private LeaderboardTypes selected;

    public override bool ShowTopPanel => true;

    private static ClientLeaderboardsController Leaderboards => Client.S.Leaderboards;

    public void OnGlobalLeaderboardModeClicked() => Select(LeaderboardTypes.Global);

    public void OnDuelistsLeaderboardModeClicked() => Select(LeaderboardTypes.Duelists);

    public void OnGladiatorArenaLeaderboardModeClicked() => Select(LeaderboardTypes.GladiatorArena);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        dynamicScrollView.Init(this, updateItemsImmediately: false);
        dynamicScrollView.OnItemClick += ShowProfile;
        Leaderboards.AllowExtrapolation = true;
        foreach (var type in leaderboardTypesPriorities)
            Leaderboards[type].OnDataChanged += UpdateLeaderboard;
        Client.S.GameEvents.OnSecondsTick += UpdateTimer;

        var args = Args<WindowArgs>() ?? new WindowArgs();
        TournamentRewardWindow.WindowArgs[] prizes =
        [
            .. from type in leaderboardTypesPriorities
            let prize = Leaderboards.GetCurrentLeaderboardRewardsData(type)
            where prize != null
            select new TournamentRewardWindow.WindowArgs { LeaderboardType = type, RewardsData = prize },
        ];
        Show(prizes.Length > 0 ? prizes[^1].LeaderboardType : args.Mode);
        AnalyticsController.TrackEvent(
            args.IsOpenedFromMainWindow ? MetricaKeys.leaderboardWindowWasOpenedFromMain : MetricaKeys.leaderboardWindowWasOpenedFromArea,
            new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        if (prizes.Length > 0)
            WindowManager.S.PushWindowOnce<TournamentRewardWindow>(prizes[0]);
    }

    protected override void OnLanguageChanged() => UpdateLeaderboard();

    protected override void OnBeforeHide()
    {
        base.OnBeforeHide();
        dynamicScrollView.OnItemClick -= ShowProfile;
        if (Client.S?.Leaderboards is not { } leaderboards)
            return;
        leaderboards.AllowExtrapolation = false;
        foreach (var type in leaderboardTypesPriorities)
            leaderboards[type].OnDataChanged -= UpdateLeaderboard;
        Client.S.GameEvents.OnSecondsTick -= UpdateTimer;
    }

    private void Select(LeaderboardTypes type)
    {
        if (type != selected)
            Show(type);
    }

    private void Show(LeaderboardTypes type)
    {
        selected = type;
        btGlobalLeaderboard.Highlight(type == LeaderboardTypes.Global);
        btDuelistsLeaderboard.Highlight(type == LeaderboardTypes.Duelists);
        btGladiatorArenaLeaderboard.Highlight(type == LeaderboardTypes.GladiatorArena);
        dynamicScrollView.RequestUpdate(resetToTop: true);
        UpdateLeaderboard();
    }

    private void UpdateLeaderboard()
    {
        UpdateRows();
        UpdateOutsider();
        UpdateTimer();
    }

    /// <summary>Who isn't among the best reads below the list how far he is.</summary>
    private void UpdateOutsider()
    {
        var outsider = Leaderboards[selected].CurrentPlayerOutsiderData;
        bool isShown = outsider != null && outsider.Data.GetScore() != 0;
        pOutsiderPlayer.SetActive(isShown);
        if (!isShown)
            return;
        lbOutsiderPlayerPlace.Value = $"{outsider!.Place}";
        lbOutsiderPlayerName.Value = NameOf(outsider.Data);
        lbOutsiderPlayerScore.Value = $"{outsider.Data.GetScore()}";
        lbOutsiderPlayerScoreIcon.Src = selected.GetScoreIcon();
    }

    private void UpdateTimer()
    {
        double seconds = Leaderboards.GetLeaderboardResetTime(selected, out var end) ? (end - ServerTime.UtcNow).TotalSeconds : 0;
        pLeaderboardTimer.SetActive(seconds > 0);
        lbLeaderboardTimer.Value = FormatUtils.FormatTimerDynamicShort((float)Math.Max(seconds, 1));
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public bool IsOpenedFromMainWindow { get; set; }

        /// <summary>What is shown when no prize waits.</summary>
        public LeaderboardTypes Mode { get; set; }
    }
}
