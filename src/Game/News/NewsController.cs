using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.News;

/// <summary>
/// Knows what is new for the player, from gifts to his eggs, and what of it he has not looked at yet. Now and then it shows him by itself.
/// </summary>
public sealed partial class NewsController : Singleton<NewsController>
{
    private static readonly LogCat Log = new("UI");

    private readonly NewsControllerStateStorage state = new();
    private List<NewsItemCtx> items = [];
    private bool hasNewNews;

    /// <summary>Some are over, or others have come.</summary>
    public event Action? OnNewsChanged;

    /// <summary>What the news are about; it says how they look and where they lead.</summary>
    public enum NewsType
    {
        NewsHalloween = 0,
        NewsAnnouncement = 1,
        NewsGameUpdate = 2,
        NewsCampaign = 3,
        NewsOffer = 4,
        NewsArena = 5,
        NewsEnemyAssault = 6,
        NewsMineShaft = 7,
        NewsIncubatorSpeedUp = 8,
        NewsIncubatorFinished = 9,
        NewsAdsPrizeReward = 10,
        NewsAdGiftReward = 11,
        NewsLeaderboardReset = 12,
        NewsDailyBonus = 13,
        NewsVIP = 14,
    }

    /// <summary>There is something that the player has not looked at. It is remembered what he has seen.</summary>
    public bool HasNewNews
    {
        get => hasNewNews;
        set
        {
            if (hasNewNews == value)
                return;
            hasNewNews = value;
            state.IsValid = !value;
            if (!value)
                state.Refresh(items);
            state.Save();
        }
    }

    private static double HoursSinceLook => TimeSpan.FromTicks(GameplayTime.UtcTicks - ClientSettings.LastNewsWindowVisibilityTime.Value).TotalHours;

    private static SettingsData Settings => StaticData.S.Settings;

    public bool HasNews() => items.Count > 0;

    /// <summary>The newest first.</summary>
    public IEnumerable<NewsItemCtx> GetItemsCtx() => items;

    /// <summary>Called once, when the game has loaded.</summary>
    public void Begin()
    {
        state.Load();
        began = GameplayTime.UtcNow;

        // All of it is found for the first time; only what the player has seen before tells what is new.
        hasNewNews = true;
        CheckEverything();
        HasNewNews = !state.IsValid || !items.TrueForAll(state.Knows);
        Client.S.GameEvents.OnSecondsTick += CheckEverything;
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Localizer.OnLanguageChanged += Localizer_OnLanguageChanged;
        GameManager.S.OnFullLosingFocus += GameManager_OnFullLosingFocus;
        WindowManager.S.OnAfterWindowOpened += RememberLeaderboards;
        WindowManager.S.OnWindowClosed += RememberLeaderboards;

        // Whoever is new here has enough to look at for a day. A look that lies ahead is from a day when the clock was wrong.
        if (ClientSettings.LastNewsWindowVisibilityTime.Value == 0 || HoursSinceLook < 0)
            ClientSettings.LastNewsWindowVisibilityTime.Value = GameplayTime.UtcTicks;
        else if (HoursSinceLook >= Settings.NewsWindowAutomaticOpeningAtLaunchMinDelayInHours || AreNewNewsDue())
            UserEventsQueue.S.TryAddEvent(UiUserEvent.News);
    }

    public void ShowNews()
    {
        if (!HasNews())
            return;
        WindowManager.S.PushWindowOnce<NewsWindow>();
        HasNewNews = false;
    }

    protected override void OnDestroy()
    {
        Localizer.OnLanguageChanged -= Localizer_OnLanguageChanged;
        base.OnDestroy();
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes) => CheckEverything();

    private void Localizer_OnLanguageChanged()
    {
        found.Clear();
        CheckEverything();
    }

    private void GameManager_OnFullLosingFocus(GameManager.FocusLostArgs args)
    {
        if (!TopPanelOverlay.CanShowTutorialMessage())
            return;
        CheckEverything();
        if (!AreNewNewsDue())
            return;
        UserEventsQueue.S.ResetSuspensionFromOutside();
        UserEventsQueue.S.TryAddEvent(UiUserEvent.News);
    }

    private bool AreNewNewsDue() => HasNewNews && HoursSinceLook >= Settings.NewsWindowAutomaticOpeningNewNewsMinDelayInHours;

    /// <summary>Whoever looks at the leaderboards knows in which round they are.</summary>
    private void RememberLeaderboards(BaseWindow window)
    {
        if (window is not LeaderboardsWindow)
            return;
        state.UpdateLeaderboardIterations();
        state.Save();
        CheckEverything();
    }
}
