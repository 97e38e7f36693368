using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Bag;
using OrvikClient.Catching;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Platform;

public class AdvertsTests
{
    /// <summary>Watched to the end, closed by its button, closed by Escape, and a second one beside it.</summary>
    [Fact]
    public void Only_a_film_that_was_watched_to_its_end_counts() => MapGame.Run(map =>
    {
        var results = new List<AdStatusTypes>();
        map.Stage.Until(() => AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob));
        Watch(() => map.Stage.Seconds(10.5f));
        Watch(() => FilmOverlay.S.OnCloseClick());
        Watch(() => WindowManager.S.OnBackButtonPressed());
        Assert.Equal([AdStatusTypes.SHOWN, AdStatusTypes.SKIPPED, AdStatusTypes.SKIPPED], results);
        Watch(() =>
        {
            Start();
            Assert.Equal(AdStatusTypes.SKIPPED, results[^1]);
            map.Stage.Seconds(10.5f);
        });
        Assert.Equal(AdStatusTypes.SHOWN, results[^1]);
        Assert.True(GameManager.S.HandleFocusLost);
        Assert.True(map.Rig.MainCamera.Enabled);

        void Start() => AdsManager.ShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob, results.Add);

        void Watch(Action viewer)
        {
            int before = results.Count;
            Start();
            map.Stage.Seconds(1);
            Assert.Equal((before, false), (results.Count, map.Rig.MainCamera.Enabled));
            viewer();
            map.Stage.Frames(5);
        }
    });

    [Fact]
    public void A_watched_video_for_a_catch_is_offered_again_after_three_catches() => MapGame.Run(_ =>
    {
        var settings = StaticData.S.Settings;
        (settings.IsCatchingAdsLimitEnabled, settings.CatchesAmountBetweenAds, settings.CatchesAmountAfterTutorial) = (true, 3, 2);
        var progress = ClientProfile.S.Progress;
        (progress.MapCatchWins, progress.MapCatchLoses) = (1, 0);
        Assert.False(AdsManager.IsCatchingVideoAvailable());
        progress.MapCatchLoses = 1;
        Assert.True(AdsManager.IsCatchingVideoAvailable());

        AdsManager.CatchingVideoWatched();
        var offered = new List<bool>();
        for (int i = 0; i < 5; i++)
        {
            offered.Add(AdsManager.IsCatchingVideoAvailable());
            AdsManager.TryCountCatchingForLimits();
        }

        Assert.Equal([false, false, false, false, true], offered);

        AdsManager.CatchingVideoWatched();
        ClientProfile.S.Items.LongBonus = new LongBonusInfo
        {
            LongBonusState = LongBonusState.ActivatedBonus,
            LongBonusType = LongBonusType.DoubleCatchingReward,
            ActivityCounter = 3,
            ActivationTimeUTC = GameplayTime.UtcTicks,
            EndStateTimeUTC = GameplayTime.UtcTicks + TimeSpan.TicksPerHour,
        };
        Assert.True(AdsManager.IsCatchingVideoAvailable());
    });

    [Fact]
    public void A_network_that_fails_is_asked_again_after_a_while() => TestGame.Run(game =>
    {
        var network = new TestNetwork();
        using var stage = new TestStage(game);
        GameManager.InitSystem();
        AdMobController.Network = network;
        var adverts = new SceneObject("adverts").AddComponent<AdMobController>();
        adverts.SetAllowAdsLoading(true, true);
        stage.Seconds(1);
        var results = new List<AdStatusTypes>();
        adverts.ShowRewardedVideoAd(results.Add);

        network.Last!.Fail("no line");
        stage.Seconds(29);
        Assert.Single(network.Made);
        stage.Seconds(2);
        Assert.Equal(2, network.Made.Count);

        network.Last!.Arrive();
        adverts.ShowRewardedVideoAd(results.Add);
        network.Last!.FailToShow("no screen");
        stage.Seconds(1);
        Assert.Equal([AdStatusTypes.NOT_AVAIABLE, AdStatusTypes.FAILED], results);
        Assert.False(adverts.CanShowRewardedVideoAd());

        stage.Seconds(31);
        network.Last!.Arrive();
        adverts.SetAllowAdsLoading(true, false);
        Assert.True(adverts.CanShowRewardedVideoAd());
        adverts.SetAllowAdsLoading(true, true);
        Assert.False(adverts.CanShowRewardedVideoAd());
        game.Log.ExpectError("rewarded video ad failed to load, error: no line");
    });

    [Fact]
    public void A_banner_lies_below_a_window_while_that_is_open_where_the_settings_want_one() => MapGame.Run(map =>
    {
        var network = new TestNetwork();
        AdMobController.Network = network;
        float height = ListHeight();
        ShowAll();
        Assert.Empty(network.Made);

        StaticData.S.Settings.AdMobBannersAvailable = true;
        Assert.True(ListHeight() < height);
        ShowAll();
        Assert.Equal(4, network.Made.Count);

        float ListHeight()
        {
            float result = 0;
            Show<InventoryWindow>(null, x => result = x.Owner.GetComponentInChildren<DynamicScrollViewEx>()!.Rect.Size.Y);
            return result;
        }

        void ShowAll()
        {
            Show<InventoryWindow>(null);
            Show<CatchWinWindow>(new CatchWinWindow.WindowArgs { DataRef = 1 });
            Show<CatchLoseWindow>(new CatchLoseWindow.WindowArgs { DataRef = 1 });
        }

        void Show<T>(BaseWindowArgs? args, Action<T>? look = null)
            where T : PopupWindow
        {
            var window = WindowManager.S.PushWindow<T>(args);
            map.Stage.Seconds(1);
            Assert.Equal(StaticData.S.Settings.AdMobBannersAvailable, network.Last is { IsGone: false });
            look?.Invoke(window);
            window.OnCloseClick();
            map.Stage.Seconds(1);
            Assert.False(network.Last is { IsGone: false });
        }
    });

    private sealed class TestNetwork : IAdNetwork
    {
        public List<TestAdvert> Made { get; } = [];

        public TestAdvert? Last => Made.LastOrDefault();

        public void Initialize(Action completed) => completed();

        public IAdvert Create(AdFormat format, string unitId, BannerPlace? place = null)
        {
            Made.Add(new TestAdvert());
            return Last!;
        }
    }

    private sealed class TestAdvert : IAdvert
    {
        public event Action? Loaded;

        public event Action<string>? FailedToLoad;

        public event Action<string>? FailedToShow;

        public event Action? Opening { add { } remove { } }

        public event Action? EarnedReward { add { } remove { } }

        public event Action? Closed { add { } remove { } }

        public event Action? LeavingApplication { add { } remove { } }

        public bool IsLoaded { get; private set; }

        public bool IsGone { get; private set; }

        public void Load(AdRequest request)
        {
        }

        public void Show()
        {
        }

        public void Destroy() => IsGone = true;

        public void Arrive()
        {
            IsLoaded = true;
            Loaded?.Invoke();
        }

        public void Fail(string error) => FailedToLoad?.Invoke(error);

        public void FailToShow(string error) => FailedToShow?.Invoke(error);
    }
}
