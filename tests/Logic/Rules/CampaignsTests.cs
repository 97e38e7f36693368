using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class CampaignsTests
{
    private static CampaignInfo Battles => ServerProfile.S.Campaign.Campaigns.Single(x => x.CampaignType == CampaignTypes.Battle);

    [Fact]
    public void Campaigns_take_turns_and_start_again_for_a_player_who_has_grown() => TestServer.Run(server =>
    {
        Assert.Equal(3, ServerProfile.S.Campaign.Campaigns.Length);
        server.Rules.StartBgWorkers();
        Assert.Equal(701, Battles.CampaignRef);
        Battles.Missions[0].State = CampaignMissionState.Completed;
        server.Game.Pass(TimeSpan.FromHours(47));
        Assert.Equal(CampaignMissionState.Completed, Battles.Missions[0].State);

        server.Game.Pass(TimeSpan.FromHours(2));
        Assert.Equal(702, Battles.CampaignRef);
        Assert.All(Battles.Missions, x => Assert.Equal(CampaignMissionState.NotCompleted, x.State));
        server.Game.Pass(TimeSpan.FromHours(48));
        Assert.Equal(701, Battles.CampaignRef);
        ServerProfile.S.Progress.Level = 10;
        server.Game.Pass(TimeSpan.FromHours(48));
        Assert.Equal((703, 1, 0), (Battles.CampaignRef, Battles.CurrentCampaignGroupIndex, Battles.CurrentCampaignIndex));
        Assert.NotEmpty(server.Client.Of<CampaignStartEvent>());
        server.Rules.StopBgWorkers();
    });

    [Fact]
    public void A_mission_has_what_it_takes() => TestServer.Run(server =>
    {
        foreach (var campaign in ServerProfile.S.Campaign.Campaigns)
        {
            foreach (var (data, mission) in StaticData.S.Campaigns[campaign.CampaignRef].Missions.Zip(campaign.Missions))
            {
                Assert.Equal(data.DataId, mission.MissionRef);
                Assert.Equal(data is BattleMissionData battle ? battle.EnemyTeam.Length : 0, mission.EnemyTeamGeneratedData.Length);
                Assert.Equal(data is CatchMissionData, mission.CatchCreatureRef > 0);
            }
        }
    });

    [Fact]
    public void A_stored_campaign_follows_the_game_data() => TestServer.Run(server =>
    {
        var data = StaticData.S.Campaigns[701];
        Battles.Missions[0].State = CampaignMissionState.Completed;
        data.Missions = [.. data.Missions, new ChestMissionData { DataId = 99, CampaignRef = 701 }];
        Assert.True(Reload());
        Assert.Equal((7, CampaignMissionState.Completed), (Battles.Missions.Length, Battles.Missions[0].State));
        Assert.False(Reload());

        data.Missions = data.Missions[1..];
        Assert.True(Reload());
        server.Game.Log.ExpectError("campaign with id 701 doesn't contain mission with id 1! Campaign will be reset.");
        Assert.Equal(6, Battles.Missions.Length);

        bool Reload()
        {
            ServerProfile.S.HasUnsavedChanges = false;
            ServerProfile.S.InitProfile(ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.All), server.Controller);
            return ServerProfile.S.HasUnsavedChanges;
        }
    });

    [Fact]
    public void A_mission_takes_its_price_and_is_done_when_it_is_won() => TestServer.Run(async server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        var mission = new MissionDesc(701, 1);
        ((BattleMissionData)StaticData.S.Campaigns[701].Missions[0]).Price = new ResPriceData { Type = ResourceType.Amulet, Amount = 10 };
        ServerProfile.S.ChangeResource(ResourceType.Amulet, 9);
        await Begin(mission, "Not enough resources!");
        await Begin(new MissionDesc(702, 1), "Campaign has changed!");
        await Begin(new MissionDesc(701, 77), "Campaign or mission not found!");
        await Begin(new MissionDesc(701, 3), "Unknown mission type RuvAzor.Data.Campaigns.ChestMissionData");
        ServerProfile.S.ChangeResource(ResourceType.Amulet, 1);
        await Begin(mission, null);
        Assert.Equal(0, ServerProfile.S.GetResource(ResourceType.Amulet));

        var battle = new BattleCompletedReq { CampaignType = CampaignTypes.Battle, Mission = mission, BossBattleDataId = 3000 };
        Assert.Empty((await server.Rules.BattleCompletedAsync(battle)).Rewards.Rewards);
        Assert.Equal(CampaignMissionState.NotCompleted, Battles.Missions[0].State);
        battle.IsWin = true;
        Assert.NotEmpty((await server.Rules.BattleCompletedAsync(battle)).Rewards.Rewards);
        Assert.Equal(CampaignMissionState.Completed, Battles.Missions[0].State);
        var progress = ServerProfile.S.Progress;
        Assert.Equal((1, 1, 0), (progress.CampaignWins, progress.CampaignLoses, progress.BossBattleWins));

        async Task Begin(MissionDesc desc, string? refusal)
        {
            var request = new BeginMissionBattleReq { CampaignType = CampaignTypes.Battle, Mission = desc };
            Assert.Equal(refusal == null, (await server.Rules.BeginMissionBattleAsync(request)).IsStarted);
            if (refusal != null)
                server.Game.Log.ExpectError(refusal);
        }
    });

    [Fact]
    public void A_campaign_chest_opens_once() => TestServer.Run(async server =>
    {
        var chest = new MissionDesc(701, 3);
        Assert.NotEmpty((await server.Rules.OpenCampaignChestAsync(CampaignTypes.Battle, chest))!.Rewards);
        Assert.Null(await server.Rules.OpenCampaignChestAsync(CampaignTypes.Battle, chest));
        server.Game.Log.ExpectError("Campaign chest already opened");
        Assert.Null(await server.Rules.OpenCampaignChestAsync(CampaignTypes.Battle, new MissionDesc(702, 3)));
        server.Game.Log.ExpectError("Current campaign does not have mission with id 3!");
    });
}
