using GameTests.App;
using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Logic;
using OrvikClient.News;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.News.NewsController;

namespace GameTests.News;

public class NewsTests
{
    private static ProfileBase Player => ClientProfile.S.Base;

    [Fact]
    public void What_was_looked_at_is_not_new_after_a_restart() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("player-").FullName;
        Assert.True(Start(look: false));
        Assert.True(Start(look: true));
        Assert.False(Start(look: false));

        Assert.False(Start(look: false, forgotten: "KnownUpdateNoticeIDs.0"));
        Assert.True(Start(look: false));
        Directory.Delete(folder, recursive: true);

        bool Start(bool look, string? forgotten = null)
        {
            using var started = StartedGame.OnMap(game, folder);
            bool isNew = NewsController.S.HasNewNews;
            if (look)
                NewsController.S.ShowNews();
            if (forgotten != null)
                started.Stage.Engine.Preferences.Delete("NewsStateStorage." + forgotten);
            started.Stage.Seconds(2);
            return isNew;
        }
    });

    [Fact]
    public void A_new_round_of_the_rankings_is_new_until_it_was_looked_at_and_not_after_each_lost_connection() => MapGame.Run(map =>
    {
        map.Lobby.Connect();
        map.Finish(Client.S.SendGlobalCheatAsync("change-creatures", "0,1", OperationType.Background));
        ServerProfile.S.Progress.Level = 5;
        map.Finish(Server.S.ServerConnection.CheckEventsAsync());
        WindowManager.S.PushWindow<LeaderboardsWindow>();
        map.Stage.Seconds(2);
        WindowManager.S.PopAllWindows();
        NewsController.S.ShowNews();
        WindowManager.S.PopAllWindows();
        Player.GlobalLeaderboardIteration++;
        Assert.True(IsNew());
        NewsController.S.ShowNews();
        map.Lobby.Disconnect();
        Assert.False(IsNew());
        map.Lobby.Connect();
        Assert.False(IsNew());
        Assert.Contains(NewsController.S.GetItemsCtx(), x => x.newsType == NewsType.NewsLeaderboardReset);

        bool IsNew()
        {
            map.Stage.Seconds(2);
            return NewsController.S.HasNewNews;
        }
    });

    [Fact]
    public void A_notice_gives_once_and_a_plain_one_leaves_the_news_when_it_was_read() => MapGame.Run(map =>
    {
        int coins = ClientProfile.S.GetResource(ResourceType.SoftCurrency);
        StaticData.S.RemoteGameData.UpdateNotices.AddRange(
        [
            new() { Id = 7, PrefabName = "NewsNobody", ExpirationTimeUtc = DateTime.MaxValue },
            new() { Id = 2, PrefabName = "NewsAnnouncement", ExpirationTimeUtc = DateTime.MaxValue },
        ]);
        map.Stage.Seconds(2);
        map.Log.ExpectError("Error! Wrong news data prefab name NewsNobody");
        Assert.Equal([1, 2], Notices());

        Read(1);
        Read(1);
        Read(2);
        Assert.Equal(coins + 100, ClientProfile.S.GetResource(ResourceType.SoftCurrency));
        Assert.Equal([1], Notices());

        void Read(int id)
        {
            WindowManager.S.PushWindow<UpdatingGameRewardWindow>(
                new UpdatingGameRewardWindow.WindowArgs { NewsItemCtx = NewsController.S.GetItemsCtx().Single(x => x.newsId == id) });
            map.Stage.Seconds(1);
            WindowManager.S.OnBackButtonPressed();
            map.Stage.Seconds(2);
        }

        static IEnumerable<int> Notices() => NewsController.S.GetItemsCtx().Select(x => x.newsId).Where(x => x > 0).Order();
    });

    [Fact]
    public void Who_has_changed_to_a_newer_version_is_thanked_once() => MapGame.Run(map =>
    {
        Assert.Equal(UpdatingGameRewardWindow.Version, Player.UpdatingGameRewardVersion);
        Player.UpdatingGameRewardVersion = ServerProfile.S.Base.UpdatingGameRewardVersion = 1;
        int coins = ClientProfile.S.GetResource(ResourceType.SoftCurrency);
        for (int i = 0; i < 2; i++)
        {
            UserEventsQueue.S.TryAddEvent(UiUserEvent.UpdatingGameReward);
            UserEventsQueue.S.ResumeProcessing();
            map.Stage.Seconds(2);
            Assert.Equal(i == 0, WindowManager.S.GetWindow<UpdatingGameRewardWindow>() != null);
            WindowManager.S.OnBackButtonPressed();
            map.Stage.Seconds(2);
        }

        Assert.Equal(coins + 100, ClientProfile.S.GetResource(ResourceType.SoftCurrency));
        Assert.Equal(UpdatingGameRewardWindow.Version, ServerProfile.S.Base.UpdatingGameRewardVersion);
        Assert.Contains(NewsController.S.GetItemsCtx(), x => x.newsType == NewsType.NewsGameUpdate);
    });

    [Fact]
    public void A_full_mine_is_news_until_it_is_emptied() => MapGame.Run(map =>
    {
        long now = GameplayTime.UtcTicks;
        ((ServerMap)Server.S.Map).CapturedMineShafts.Add(new MapCapturedMineShaftState("mine", StaticData.S.MineShafts.Keys.First(), MapLayerType.Ground)
        {
            State = MineShaftStates.Active,
            ExpirationTimeUtc = now,
            NextMiningPeriodUtc = now - TimeSpan.FromDays(1).Ticks,
        });
        map.Stage.Seconds(2);
        var list = WindowManager.S.PushWindow<NewsWindow>();
        map.Stage.Seconds(1);
        var item = list.Owner.GetComponentsInChildren<NewsListItem>().Single(x => x.ctx.newsType == NewsType.NewsMineShaft);
        item.OnPointer(PointerEventKind.Click, new PointerData(PointerData.Mouse));
        map.Stage.Seconds(1);
        WindowManager.S.GetTopWindow<MineShaftsWindow>()!.Owner.GetComponentsInChildren<MineShaftsListItem>()[0].OnCollectResourcesButtonClick();
        map.Stage.Seconds(2);
        Assert.DoesNotContain(NewsController.S.GetItemsCtx(), x => x.newsType == NewsType.NewsMineShaft);
    });
}
