/*
 * Works out what is news at this moment and rebuilds the list when the answer changes.
 * CheckEverything runs on each second tick, and also after profile updates, language changes and
 * visits to the leaderboards. Each Check method adds what it finds through Find, and the result is
 * compared with that of the run before. Begin has to load state and set began first, because the
 * checks read both.
 */
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Gifts;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.News;

/// <content>Where news come from. All of it is asked each second, and texts are made only when the answers differ.</content>
public sealed partial class NewsController
{
    /// <summary>
    /// Ids of notices whose type could not be read, so that each is logged once and not every
    /// second.
    /// </summary>
    private readonly HashSet<int> unreadableNotices = [];

    /// <summary>When the game began, for what has no date of its own.</summary>
    private DateTime began;

    /// <summary>
    /// The last answer that was got with a connection; it stands while the connection is away, so
    /// the news doesn't come and go.
    /// </summary>
    private bool haveLeaderboardsBegunAnew;

    /// <summary>
    /// The two lists swap roles in each run, which keeps the previous result for comparison without
    /// a new list every second.
    /// </summary>
    private List<Finding> found = [];
    private List<Finding> lastFound = [];

    private static ClientProfileController Profile => Client.S.Profile;

    private static ProfileBase Player => ClientProfile.S.Base;

    public void CheckEverything()
    {
        (found, lastFound) = (lastFound, found);
        // After the swap this holds the findings from two runs ago.
        found.Clear();
        CheckDailyBonus();
        CheckVIPReward();
        CheckVIP();
        CheckOffers();
        CheckAdsPrizeRewards();
        CheckAdGiftRewards();
        CheckUpdatingGameReward();
        CheckNewsAnnouncements();
        CheckLeaderboardsReset();
        CheckMineShaftAnnouncements();
        CheckEnemyAssault();
        CheckIncubator();
        // The checks run in a fixed order, so equal answers give equal sequences. After a language
        // change lastFound is empty, because the handler cleared it before the swap; any finding
        // then counts as a difference and the texts are made again.
        if (found.SequenceEqual(lastFound))
            return;
        var known = items;
        // The sort is stable, so news with the same date keep the order of the checks.
        items = [.. found.Select(static x => NewsItemCtx.Describe(x.Type, x.Since, x.Subject)).OrderByDescending(static x => x.startDate)];
        var added = items.FindAll(x => !known.Exists(x.IsSameNews));
        // With the shop open the badge isn't raised. VIP offers count here too if they carry
        // offerData.
        if (added.Exists(x => x.offerData != null) && WindowManager.S.GetWindow<ShopWindow>() == null)
            BadgeController.AreNewShopOffersAvailable = true;
        // This can only raise the flag; news that go away don't lower it. The setter saves only on
        // a change, so repeated calls write nothing.
        HasNewNews |= added.Count > 0;
        OnNewsChanged?.Invoke();
    }

    private void CheckDailyBonus()
    {
        // Max lifts a negative stored time to 0, as DateTime throws on negative ticks.
        if (DailyBonusController.IsGiftReady)
            Find(NewsType.NewsDailyBonus, Math.Max(0, ClientProfile.S.Progress.LastDailyBonusUTC));
    }

    private void CheckVIPReward()
    {
        if (GameManager.S.IsVIPModeActive() && Profile.IsActiveVIPModeDailyRewardAvailable())
            Find(NewsType.NewsVIP, ClientProfile.S.Progress.VIPModeNextBonusUTC);
    }

    /// <summary>
    /// Shares its type with CheckVIPReward, but one needs VIP mode on and the other off. Only this
    /// one passes a subject, the offer.
    /// </summary>
    private void CheckVIP()
    {
        if (!GameManager.S.IsVIPModeActive() && ClientProfile.S.Progress.Level >= Settings.VIPModeAdvertisingMinPlayerLevel && VIPWindow.FindOffer() is { } offer)
            Find(NewsType.NewsVIP, began, offer);
    }

    private void CheckOffers()
    {
        foreach (var pack in BonusPacksConroller.FindActivePacks())
        {
            // A pack without settings is passed over. For the others, an entry in the player's
            // shop data is taken for granted.
            if (GlobalSettings.S.ShopPacks[pack] != null)
                Find(NewsType.NewsOffer, ClientProfile.S.Shop.GetItem(pack)!.ActivationTimeUTC, pack);
        }
    }

    private void CheckAdsPrizeRewards()
    {
        if (!TutorialManager.TutorialActive && Profile.IsAdsPrizeAvailable())
            Find(NewsType.NewsAdsPrizeReward, ClientProfile.S.Items.NextAdsPrizeTimeUTC);
    }

    private void CheckAdGiftRewards()
    {
        if (GameManager.IsAdGiftAvailable())
            Find(NewsType.NewsAdGiftReward, ClientProfile.S.Items.LastAdsGiftTimeUTC);
    }

    private void CheckUpdatingGameReward()
    {
        // Looks at the first update only; an empty list or a null first entry doesn't match.
        if (StaticData.S.RemoteGameData.GameUpdates is [{ } update, ..] && (Player.WasUpdatingGameRewardEverReceived || UpdatingGameRewardWindow.IsRewardDue))
            Find(NewsType.NewsGameUpdate, update.LastUpdateTimeUtc, update);
    }

    private void CheckNewsAnnouncements()
    {
        foreach (var notice in StaticData.S.RemoteGameData.UpdateNotices)
        {
            if (Player.WasUpdateNoticeProcessed(notice.Id))
                continue;
            // An expired notice is registered as processed, so later runs skip it above. TryParse
            // also accepts numbers, so "99" would parse; IsDefined turns it down and it is logged
            // as unreadable.
            if (notice.ExpirationTimeUtc <= ServerTime.UtcNow)
                Profile.RegisterProcessedUpdateNotice(notice.Id);
            else if (Enum.TryParse(notice.PrefabName, ignoreCase: true, out NewsType type) && Enum.IsDefined(type))
                Find(type, notice.LastUpdateTimeUtc, notice);
            else if (unreadableNotices.Add(notice.Id))
                Log.LogError($"Error! Wrong news data prefab name {notice.PrefabName}");
        }
    }

    private void CheckLeaderboardsReset()
    {
        // A lost connection tells nothing new.
        if (TopPanelOverlay.IsArenaAvailableWithConnection())
            haveLeaderboardsBegunAnew = state.HasNewLeaderboardIteration();
        if (haveLeaderboardsBegunAnew)
            Find(NewsType.NewsLeaderboardReset, began);
    }

    private void CheckMineShaftAnnouncements()
    {
        long now = GameplayTime.UtcTicks;
        var shafts = Server.S.Map.GetMineShaftStates();
        // Goes from the last shaft to the first and returns at the first match, so several
        // finished shafts make one piece of news.
        for (int i = shafts.Count - 1; i >= 0; i--)
        {
            var shaft = shafts[i];
            // Wanted is a shaft whose time is up but which is still Active and has at least one
            // mining period to give; one with an unknown DataRef is skipped.
            if (shaft.State == MineShaftStates.Active && shaft.IsExpired(now)
                && StaticData.S.MineShafts.GetValueOrDefault(shaft.DataRef) is { } data && shaft.GetAvailableMiningPeriods(now, data) > 0)
            {
                Find(NewsType.NewsMineShaft, shaft.ExpirationTimeUtc);
                return;
            }
        }
    }

    private void CheckEnemyAssault()
    {
        if (EnemyAssaultController.ShouldShowEnemyAssault && EnemyAssaultManager.Data is { } enemy)
            Find(NewsType.NewsEnemyAssault, ClientSettings.LastEnemyAssaultTimeTicks.Value, enemy);
    }

    private void CheckIncubator()
    {
        // Without a last egg, or with a type that the data doesn't know, there is nothing to tell.
        if (Player.LastIncubationEggTypeId is not { } id || StaticData.S.GetPetEggItemData(id) is not { } egg)
            return;
        // Finished is asked first, so the speed-up is never announced alongside it.
        if (Profile.IsIncubationFinished(egg))
            Find(NewsType.NewsIncubatorFinished, Player.LastIncubationTimeUTCTicks);
        else if (Profile.IsIncubationSpeedUpReady(egg))
            Find(NewsType.NewsIncubatorSpeedUp, Player.StartIncubationSpeedUpTimeUTCTicks);
    }

    /// <summary>
    /// The ticks are taken as UTC and must lie within DateTime's range.
    /// </summary>
    private void Find(NewsType type, long sinceUtcTicks, object? subject = null) => Find(type, new DateTime(sinceUtcTicks, DateTimeKind.Utc), subject);

    private void Find(NewsType type, DateTime since, object? subject = null) => found.Add(new Finding(type, since, subject));

    /// <summary>
    /// As a record struct it compares by value, which SequenceEqual relies on. Subject is compared
    /// by its own Equals, so a reloaded object without value equality counts as a change.
    /// </summary>
    private readonly record struct Finding(NewsType Type, DateTime Since, object? Subject);
}
