using System.Globalization;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <content>Reports about what the lobby and the client know, page by page in the game's dialog, and tries of adverts and prizes.</content>
public sealed partial class DebugOverlay
{
    private const int LinesPerPage = 12;
    private const int SecondsPerDay = 24 * 60 * 60;

    /// <summary>In pixels; beyond them a banner is as large as the screen wants it.</summary>
    private static readonly Vector2[] BannerSizes = [new(320, 50), new(300, 250), new(468, 60), new(728, 90)];

    private static readonly AnchorPresets[] BannerPlaces =
    [
        AnchorPresets.TopCenter, AnchorPresets.BottomCenter, AnchorPresets.TopLeft, AnchorPresets.TopRight, AnchorPresets.BottomLeft, AnchorPresets.BottomRight,
        AnchorPresets.MiddleCenter,
    ];

    private static ClientLeaderboardsController Leaderboards => Client.S.Leaderboards;

    public void Cheat_VIPStatus()
    {
        ToggleCheats();
        Tell(GameManager.S.IsVIPModeActive()
            ? $"VIP mode remaining period: {FormatUtils.FormatTimerDynamicShort((float)GameManager.S.GetRemainingVIPModeDays() * SecondsPerDay)}"
            : "VIP mode not active");
    }

    public void Debug_ShowLeaderboard() => ShowPages(DescribeGlobalTop());

    public void Debug_ShowDuelistsLeaderboard() => ShowPages(DescribeDuelistsTop());

    public void Debug_ShowLeaderboardPlayerDetails() => ShowDetails(LeaderboardTypes.Global, "global");

    public void Debug_ShowDuelistsLeaderboardPlayerDetails() => ShowDetails(LeaderboardTypes.Duelists, "duelists");

    public void Debug_Mathcmaking() => ShowLater(async () => DescribeArenaGroup(
        ReadShort(0), await Client.S.Profile.GetMathcmakingDebugDataAsync(ReadShort(0))));

    public void Debug_DuelistPlayerGroups() => ShowLater(async () => DescribeDuelistGroup(
        ReadShort(0), await Client.S.Profile.GetDuelistsDebugDataAsync(ReadShort(0))));

    public void Debug_MathcmakingBattleDataRequest() => ShowLater(async () => Describe(
        await Client.S.Profile.GetBattleDataDebugReportAsync(ReadShort(-1), ReadShort(-1))));

    public void Debug_DuelistBattleDataRequest() => ShowLater(async () => Describe(
        await Client.S.Profile.GetDuelistBattleDataDebugReportAsync(ReadShort(-1), ReadShort(-1))));

    public void Debug_TestRewardClaiming() => ShowLater(async () =>
    {
        if (ClientProfile.S.Base.GladiatorArenaRewardData is not { Length: > 0 })
            return ["No available rewards"];
        var claimed = await Leaderboards.ClaimLeaderboardRewardsAsync(LeaderboardTypes.GladiatorArena);
        return
        [
            claimed.Result == RewardsClaimingResults.Success
                ? $"SUCCESS, obtained rewards for place {claimed.Place} in gladiator leaderboard (iteration {claimed.CurrentIteration})"
                : $"ERROR: {claimed.Result?.ToString() ?? "Can't send request"}",
        ];
    });

    /// <summary>The first field chooses a size, the second one a place.</summary>
    public void Debug_ShowAdMobBanner() => AdMobController.S.ShowBannerAd(
        BannerSizes.ElementAtOrDefault(ReadNumber(edId, -1)), BannerPlaces.ElementAtOrDefault(ReadNumber(edCount, 1)), Note("Ad mob banner"));

    public void Debug_ShowAdMobInterstitial() => AdMobController.S.ShowInterstitialAd(Note("Ad mob interstitial"));

    public void Debug_ShowAdMobRewardedVideo() => AdsManager.ShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob, Note("Ad mob rewarded video"));

    public void Debug_ShowEngineAdsRewardedVideo() =>
        AdsManager.ShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.EngineAdNetwork, Note("Engine ads rewarded video"));

    public void Debug_HideAdMobBanners()
    {
        AdMobController.S.HideBannerAd();
        AdMobController.S.HideInterstitialAd();
    }

    private static Action<AdStatusTypes> Note(string advert) => result => Log.Log($"{advert} callback result: {result}");

    private static void Tell(string report) =>
        DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, report, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);

    /// <summary>Each page waits for the answer to the last one; closing a page instead ends the report.</summary>
    private static async Task ShowPagesAsync(IEnumerable<string> pages)
    {
        foreach (string page in pages)
        {
            while (DialogOverlay.S.IsDialogVisible)
                await Frame.Next();
            if (await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, page, LocKeys.ui_btClose) == DialogResultType.Cancelled)
                return;
        }
    }

    private void ShowPages(IEnumerable<string> pages) => ShowLater(() => Task.FromResult(pages));

    private void ShowLater(Func<Task<IEnumerable<string>>> report)
    {
        ToggleCheats();
        ShowAsync().RunInParrallel(configureAwait: true);

        async Task ShowAsync() => await ShowPagesAsync(await report());
    }

    private void ShowDetails(LeaderboardTypes type, string name)
    {
        int count = Leaderboards[type].Rows.Count;
        ShowLater(async () =>
        {
            if (!uint.TryParse(edId.Value, NumberStyles.None, CultureInfo.InvariantCulture, out uint place))
                return [$"Can't parse {edId.Value}!"];
            if (place < 1 || place > count)
                return [$"Invalid index - should be in range [1..{count}]!"];
            return await Leaderboards.GetLeaderboardPlayerDetailsFromCacheOrServerAsync(type, place - 1) is { } details
                ? [$"Player who took {place} place in {name} leaderboard details:\n\n{Describe(details)}"]
                : ["No data!"];
        });
    }

    private static int ReadNumber(TextField field, int missing) =>
        int.TryParse(field.Value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : missing;

    private short ReadShort(short missing) => short.TryParse(edId.Value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out short value) ? value : missing;
}
