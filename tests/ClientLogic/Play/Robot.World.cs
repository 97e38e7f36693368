using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace ClientLogicTests.Play;

// Who and what awaits the player out there.
internal sealed partial class Robot
{
    private async Task VisitPlaceAsync()
    {
        long now = GameplayTime.UtcTicks;
        foreach (var place in Map.SelectMany(x => x.Dynamic.PointsOfInterest).Where(x => x.CooldownEndTimeUTC <= now).ToList())
        {
            var data = StaticData.S.GetPOIData(place.Type, allowUnusedTypeProcessing: true)!;
            switch (data.LogicalType)
            {
                case PointOfInterestLogicalType.Chest:
                    Done(await Game.OpenPointOfInterestChestAsync(place), "PlaceChest");
                    break;
                case PointOfInterestLogicalType.ClickableItem:
                    Done(await Game.ObtainPointOfInterestClickableItemAsync(place), "PlaceFind");
                    break;
                case PointOfInterestLogicalType.BossBattle:
                    Done((await Game.PointOfInterestBossBattleCompletedAsync(isWin: true, place.Type, place.ToDesc())).Rewards, "PlaceBoss");
                    break;
                case PointOfInterestLogicalType.CreatureCapture:
                    Done(
                        await Game.CreatureCatchCompletedAsync(
                            data.EntityId, CatchType.PointOfInterestCapture, null, isCatched: true, MapCreatureMode.Default, isPOICapture: true),
                        "PlaceCatch");
                    Game.ProcessPointOfInterestCreatureCaptureSuccess(place.ToDesc());
                    break;
            }

            await client.HearAllAsync();
        }
    }

    private async Task FightAsync()
    {
        if (Game.AutoSelectBattleTeam(false, null) is not { } team || Me.Progress.Level < Settings.MinLevelForArenaMode)
            return;
        if (!team.SequenceEqual(Me.Collection.BattleTeam))
            Done(await Game.ApplyTeamByBattleTypeAsync(BattleTeamType.Arena, team), "Team");
        await client.Pass(CatchTime);
        Done((await Game.BattleCompletedAsync(isWin: true, ratingDelta: 10)).Rewards, "Arena");
        await client.HearAllAsync();

        if (Me.Progress.Level >= Settings.MinLevelForGladiatorArenaMode && Game.AutoSelectBattleTeam(true, null) is { } gladiators)
            Done((await Game.GladiatorArenaBattleCompletedAsync(isWin: true, [gladiators[0]])).Rewards, "Gladiator");
        await client.HearAllAsync();
        if (Game.IsGladiatorArenaSequenceCompleted() || (Game.ShouldContinueGladiatorArenaSequence() && Game.AutoSelectBattleTeam(true, null) == null))
            Done(await Game.ClaimGladiatorArenaReward(payForSavingRewards: false), "GladiatorReward");
        if (Me.Arena.ChaosDungeonModeId != 0)
            Done((await Game.BattleChaosDungeonCompletedAsync(isWin: true)).Rewards, "ChaosDungeon");

        if (Me.GetResource(ResourceType.Amulet) > 0)
        {
            var amulet = StaticData.S.ConsumableItems[ResourceType.Amulet].Get<AmuletItemData>()!.Items.First(x => x.IsTrue(Server.S.ConditionCtx));
            Done((await Game.BattleAmuletCompletedAsync(isWin: true, amulet.Boss!.DataRef)).Rewards, "Amulet");
        }
    }

    private async Task FightOnMapAsync()
    {
        if (Game.AutoSelectBattleTeam(false, null) == null)
            return;
        if (Map.SelectMany(x => x.Dynamic.Bosses).FirstOrDefault() is { } boss)
        {
            Game.UpdateBossTeam(boss);
            Assert.NotEmpty(boss.BossTeamGeneratedData);
            Assert.True(await Game.BeginBossBattleAsync(boss.DataRef));
            Done((await Game.BossBattleCompletedAsync(isWin: true, boss.DataRef, boss.ToDesc())).Rewards, "Boss");
            await client.HearAllAsync();
        }

        var mineShafts = Map.SelectMany(x => x.Dynamic.MineShafts).ToList();
        if (Server.S.Map.GetCapturedMineShaftsCount() < Settings.CapturedMineShaftsLimit
            && mineShafts.Find(x => x.State == MineShaftStates.Protected) is { } mineShaft)
        {
            Game.UpdateMineShaftTeam(mineShaft);
            Assert.NotEmpty(mineShaft.DefendersTeamGeneratedData);
            await Game.MineShaftBattleCompletedAsync(isWin: true, mineShaft.ToDesc());
            Done(mineShaft.State == MineShaftStates.Active, "MineShaft");
        }

        foreach (var state in Server.S.Map.GetMineShaftStates().Where(x => x.State == MineShaftStates.Active).ToList())
        {
            if (state.GetAvailableMiningPeriods(GameplayTime.UtcTicks, StaticData.S.MineShafts[state.DataRef]) > 0)
                Done(await Game.ClaimMineShaftRewards(state.UID), "MineShaftReward");
            await client.HearAllAsync();
        }
    }

    /// <summary>Missions are done in their order.</summary>
    private async Task AdventureAsync()
    {
        if (Me.Progress.Level < Settings.MinLevelForCampaign || Game.AutoSelectBattleTeam(false, null) == null)
            return;
        foreach (var campaign in Me.Campaign.Campaigns)
        {
            if (Array.Find(campaign.Missions, x => x.State == CampaignMissionState.NotCompleted) is not { } mission)
                continue;
            var desc = new MissionDesc(campaign.CampaignRef, mission.MissionRef);
            switch (StaticData.S.Campaigns[campaign.CampaignRef].Missions.First(x => x.DataId == mission.MissionRef))
            {
                case ChestMissionData:
                    Done(await Game.OpenCampaignChestAsync(campaign.CampaignType, desc), "MissionChest");
                    break;
                case BattleMissionData battle when Has(battle.Price):
                    Assert.True(await Game.BeginMissionBattleAsync(campaign.CampaignType, desc));
                    Done((await Game.BattleCompletedAsync(isWin: true, campaign.CampaignType, desc)).Rewards, "MissionBattle");
                    break;
                case CatchMissionData hunt when Has(hunt.Price):
                    Assert.True(await Game.MissionCreatureCatchBeginAsync(campaign.CampaignType, desc));
                    Done(await Game.CreatureCatchCompletedAsync(campaign.CampaignType, desc, mission.CatchCreatureRef!.Value, null, true), "MissionCatch");
                    break;
                default:
                    continue;
            }

            await client.HearAllAsync();
            Assert.Equal(CampaignMissionState.Completed, Me.Campaign.GetMission(campaign.CampaignType, desc)!.State);
        }
    }

    private async Task WorkAsync()
    {
        foreach (var quest in Me.Quests.Completed().ToList())
            Done((await Game.GetQuestRewardAsync(quest.DataRef)).Rewards, "Quest");
        await Game.CheckContractsUpdateAsync();
        await client.HearAllAsync();
        if (Game.CanReportCompletedContract())
            Done(await Game.ReportCompletedContractAsync(Me.Contracts.Contracts[0].TemplateDataRef), "Contract");
        await client.HearAllAsync();
        if (Me.Contracts.Contracts.Count == 0
            && Map.SelectMany(x => x.Dynamic.ContractGivers).FirstOrDefault(x => x.ContractTemplateDataRef > 0) is { } giver)
            Assert.True(await Game.TakeContract(giver.ToDesc()));
    }

    private async Task WatchVideosAsync()
    {
        if (Game.IsAdsPrizeAvailable())
            Done(await Game.TryGetAdsPrizeAsync(), "AdsPrize");
        if (Me.Items.AdsGift == null)
            await Game.TryGenerateNewAdsGiftAsync();
        await client.HearAllAsync();
        if (Me.Items.AdsGift?.Slots.All(x => !x.IsRewarded) == true)
            Done(await Game.GetAdsGiftSlotRewardAsync(new() { AdsGiftSlotType = AdsGiftSlotType.Slot1 }), "AdsGift");
        if (Game.IsRewardedVideoAvailable())
        {
            var bonus = new RewardList(RewardSourceType.VideoBonus, new RewardInfo { Type = RewardType.SoftCurrency, Amount = 20 });
            Done(await Game.ApplyBonusRewardsAsync(bonus, useVideo: true), "Video");
        }

        if (Me.Items.FreeSearchingAttempts > 0)
            Done(await Game.TryUseSearchingAttempt(), "Search");
        else
            await Game.RestoreSearchingAttemptsWithAds();
    }

    private async Task WalkAsync()
    {
        var device = client.Server.System;
        var position = (device.LastPlayerPosition!.Value.ToVector2() + new Position2(40, 10)).ToGlobal();
        device.LastPlayerPosition = position;
        Game.LoadQuadsForLocation(position);
        await client.Pass(CatchTime);
        if (await Game.SpendMovementPointsAsync(null, 30) && Game.IsEnergyRestoreVideoAvailable())
            Done(await Game.RestoreStoneEnergyAsync(rechargeForFree: false), "Energy");
        Done(true, "Walk");
    }
}
