/*
 * Checks the campaign map and the announcement of a new campaign in a running game with its
 * server. Both tests first call StartAdventures, which raises the player's experience and waits
 * for the campaigns on the main screen. After that they change the server's data or send it a
 * cheat, let the stage run, and compare what the windows show with the server's profile.
 */
using GameTests.Map;
using OrvikClient.Campaigns;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace GameTests.Campaigns;

public class CampaignMapTests
{
    /// <summary>
    /// Looks the chests up anew at each use, so it also holds after the map has been drawn again.
    /// The campaign window must be open.
    /// </summary>
    private static (CampaignItemState First, CampaignItemState Second) Chests => (Find("P1").State, Find("P3").State);

    [Fact]
    public void Chests_in_a_row_open_one_after_the_other_and_a_lost_mission_stops_nobody() => MapGame.Run(map =>
    {
        StartAdventures(map);
        var info = Array.Find(ServerProfile.S.Campaign.Campaigns, x => x.CampaignType == CampaignTypes.Battle)!;
        // The missions are replaced in the static data and in the profile alike, and their ids 1
        // to 3 must match. The second has a point that the map lacks, so it gets no chest.
        StaticData.S.Campaigns[info.CampaignRef].Missions =
        [
            new ChestMissionData { DataId = 1, CampaignRef = info.CampaignRef, MapPoint = "P1", Rewards = Coins() },
            new ChestMissionData { DataId = 2, CampaignRef = info.CampaignRef, MapPoint = "nowhere" },
            new ChestMissionData { DataId = 3, CampaignRef = info.CampaignRef, MapPoint = "P3", Rewards = Coins() },
        ];
        info.Missions = [.. new[] { 1, 2, 3 }.Select(x => new CampaignMission { MissionRef = x, State = CampaignMissionState.NotCompleted })];

        Assert.True(TopPanelOverlay.S.SwitchToCampaignWindowMode(CampaignTypes.Battle));
        map.Stage.Seconds(1);
        map.Log.ExpectError("point='nowhere'");
        Assert.Equal((CampaignItemState.Current, CampaignItemState.Active), Chests);

        int coins = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        var chest = Find("P1");
        chest.OnItemClick();
        // The second click is deliberate: an impatient player must not get the reward twice.
        chest.OnItemClick();
        map.Stage.Seconds(2);
        map.Click("btConfirm");
        map.Stage.Seconds(2);
        // The map is built again after the reward and reports the missing point once more.
        map.Log.ExpectError("point='nowhere'");
        // Coins pays exactly 5, so a reward given twice would show as 10.
        Assert.Equal(coins + 5, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        // The third mission becomes current although the second, which has no place, was never
        // completed.
        Assert.Equal((CampaignItemState.Done, CampaignItemState.Current), Chests);
    });

    [Fact]
    public void A_new_adventure_is_shown_once_the_player_has_it_however_much_has_happened_meanwhile() => MapGame.Run(map =>
    {
        StartAdventures(map);
        TutorialHintType.CampaignAdsWindow.MakeCompleted();
        // These events stand in the queue before the news of the campaign, which must get through
        // all the same.
        for (int i = 0; i < 5; i++)
            Client.S.GameEventQueue.AddEvent(new ProfileUpdatedEvent());
        map.Finish(Client.S.SendGlobalCheatAsync("campaign-rotation", nameof(CampaignTypes.Battle), OperationType.Background));
        map.Stage.Until(static () => WindowManager.S.IsTopWindow<CampaignBannerWindow>());
        map.Stage.Seconds(1);
        // The new campaign is expected at the end of the server's list.
        Assert.Equal(StaticData.S.Campaigns[ServerProfile.S.Campaign.Campaigns[^1].CampaignRef].LocName, map.Read("lbTitle"));
    });

    private static void StartAdventures(MapGame map)
    {
        map.Finish(Client.S.SendGlobalCheatAsync("change-resources", $"Exp,{StaticData.S.GetLevel(5)!.NeedExpTotal}", OperationType.Background));
        map.Stage.Until(() =>
        {
            // Goes back from whatever window lies on top, once per check, until the main one is
            // reached and the client knows of three campaigns.
            if (!WindowManager.S.IsTopWindow<MainWindow>())
                WindowManager.S.OnBackButtonPressed();
            return ClientProfile.S.Campaign.Campaigns.Length == 3 && WindowManager.S.IsTopWindow<MainWindow>();
        });
    }

    /// <summary>
    /// A chest is recognised by the name of the map point it hangs under; First throws if that
    /// point has none.
    /// </summary>
    private static CampaignItemView Find(string place) => WindowManager.S.GetWindow<CampaignWindow>()!.Owner
        .GetComponentsInChildren<CampaignItemView>().First(x => x.Node.Parent!.Owner.Name == place);

    private static RewardDataList Coins() => new([new RewardData { Type = RewardType.SoftCurrency, Count = new Range(5, 5), Probability = 100 }]);
}
