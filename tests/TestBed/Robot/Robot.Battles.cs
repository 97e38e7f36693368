using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace TestBed;

// Battles and campaigns. Those that answer false have found nobody to fight, or no team.
public sealed partial class Robot
{
    public async Task<bool> FightInArenaAsync()
    {
        if (Me.Progress.Level < Settings.MinLevelForArenaMode || !await ChooseTeamAsync())
            return false;
        await FightAsync(BattleType.Arena, "Arena", null, isWin => Game.BattleCompletedAsync(isWin, ratingDelta: isWin ? 25 : -18));
        return true;
    }

    /// <summary>Every victory costs a creature for the rest of the row.</summary>
    public async Task<bool> FightGladiatorAsync()
    {
        if (Me.Progress.Level < Settings.MinLevelForGladiatorArenaMode)
            return false;
        if (Game.IsGladiatorArenaSequenceCompleted() || Game.AutoSelectBattleTeam(true, null) is not { } team)
        {
            Done(await Game.ClaimGladiatorArenaReward(payForSavingRewards: false), "GladiatorReward");
            await client.HearAllAsync();
            return true;
        }

        bool isWon = await FightAsync(
            BattleType.GladiatorArena, "Gladiator", null, isWin => Game.GladiatorArenaBattleCompletedAsync(isWin, isWin ? [team[0]] : []));
        if (!isWon)
            await Game.ForfeitGladiatorArenaReward();
        await client.HearAllAsync();
        return true;
    }

    public async Task<bool> FightInChaosDungeonAsync()
    {
        var mode = StaticData.S.ChaosDungeonModes.GetValueOrDefault(Me.Arena.ChaosDungeonModeId);
        if (mode == null || Game.AutoSelectBattleTeam(false, StaticData.S.BattleArenaModifierPresets[mode.ModifierPresetDataRef]) == null)
            return false;
        await FightAsync(BattleType.ChaosDungeon, "ChaosDungeon", null, Game.BattleChaosDungeonCompletedAsync);
        return true;
    }

    /// <summary>An amulet calls whom the robot fights.</summary>
    public async Task<bool> FightGuardianAsync()
    {
        if (Me.GetResource(ResourceType.Amulet) == 0 || !await ChooseTeamAsync())
            return false;
        var call = StaticData.S.ConsumableItems[ResourceType.Amulet].Get<AmuletItemData>()!.Items.First(x => x.IsTrue(Server.S.ConditionCtx));
        int power = call.Minions.Append(call.Boss!).Sum(
            x => StaticData.S.Creatures[x.DataRef].GetBattlePower(x.Level, 0, x.Level, x.Level, x.Level));
        await FightAsync(BattleType.Amulet, "Amulet", power, isWin => Game.BattleAmuletCompletedAsync(isWin, call.Boss!.DataRef));
        return true;
    }

    public async Task<bool> FightBossAsync(MapBossInfo boss)
    {
        if (!await ChooseTeamAsync())
            return false;
        Game.UpdateBossTeam(boss);
        DebugEx.Assert(await Game.BeginBossBattleAsync(boss.DataRef));
        await FightAsync(
            BattleType.BossBattle, "Boss", PowerOf(boss.BossTeamGeneratedData),
            isWin => Game.BossBattleCompletedAsync(isWin, boss.DataRef, boss.ToDesc()));
        return true;
    }

    public async Task<bool> CaptureAsync(MapMineShaftInfo mineShaft)
    {
        if (Server.S.Map.GetCapturedMineShaftsCount() >= Settings.CapturedMineShaftsLimit || !await ChooseTeamAsync())
            return false;
        Game.UpdateMineShaftTeam(mineShaft);
        bool isWon = await FightAsync(
            BattleType.MineShaftCapture, "MineShaft", PowerOf(mineShaft.DefendersTeamGeneratedData),
            isWin => Game.MineShaftBattleCompletedAsync(isWin, mineShaft.ToDesc()));
        DebugEx.Assert(!isWon || mineShaft.State == MineShaftStates.Active);
        return true;
    }

    public async Task ClaimMineShaftsAsync()
    {
        foreach (var state in Server.S.Map.GetMineShaftStates().Where(x => x.State == MineShaftStates.Active).ToList())
        {
            if (state.GetAvailableMiningPeriods(GameplayTime.UtcTicks, StaticData.S.MineShafts[state.DataRef]) > 0)
                Done(await Game.ClaimMineShaftRewards(state.UID), "MineShaftReward");
            await client.HearAllAsync();
        }
    }

    /// <summary>Plays the campaign's next mission; they are done in their order.</summary>
    public async Task<bool> AdventureAsync(CampaignInfo campaign)
    {
        if (Me.Progress.Level < Settings.MinLevelForCampaign
            || Array.Find(campaign.Missions, x => x.State == CampaignMissionState.NotCompleted) is not { } mission || !await ChooseTeamAsync())
            return false;
        var desc = new MissionDesc(campaign.CampaignRef, mission.MissionRef);
        switch (StaticData.S.Campaigns[campaign.CampaignRef].Missions.First(x => x.DataId == mission.MissionRef))
        {
            case ChestMissionData:
                Done(await Game.OpenCampaignChestAsync(campaign.CampaignType, desc), "MissionChest");
                break;
            case BattleMissionData battle when Has(battle.Price):
                DebugEx.Assert(await Game.BeginMissionBattleAsync(campaign.CampaignType, desc));
                await FightAsync(
                    BattleType.Mission, "MissionBattle", PowerOf(mission.EnemyTeamGeneratedData),
                    isWin => Game.BattleCompletedAsync(isWin, campaign.CampaignType, desc));
                break;
            case CatchMissionData hunt when Has(hunt.Price):
                DebugEx.Assert(await Game.MissionCreatureCatchBeginAsync(campaign.CampaignType, desc));
                long species = mission.CatchCreatureRef!.Value;
                var played = skill.Catch(StaticData.S.Creatures[species], CatchType.Mission, avatarChance: 0);
                await client.Pass(played.Time);
                var rewards = await Game.CreatureCatchCompletedAsync(campaign.CampaignType, desc, species, Bombs(played.Bombs), played.IsWon);
                if (played.IsWon)
                    Done(rewards, "MissionCatch");
                break;
            default:
                return false;
        }

        await client.HearAllAsync();
        return true;
    }

    private static int PowerOf(GeneratedEnemyData[] team)
    {
        DebugEx.Assert(team.Length > 0);
        return team.Sum(
            x => StaticData.S.Creatures[x.DataRef].GetBattlePower(x.Level, x.Stars, 0, x.AdditionalAbilityLevel, x.UltimateAbilityLevel));
    }

    /// <summary>Sends the strongest; false when there are no three.</summary>
    private async Task<bool> ChooseTeamAsync()
    {
        if (Game.AutoSelectBattleTeam(false, null) is not { } team)
            return false;
        if (!team.SequenceEqual(Me.Collection.BattleTeam))
            Done(await Game.ApplyTeamByBattleTypeAsync(BattleTeamType.Arena, team), "Team");
        await client.HearAllAsync();
        return true;
    }

    private async Task<bool> FightAsync(BattleType type, string deed, int? enemyPower, Func<bool, Task<BattleCompletedRes>> complete)
    {
        var played = skill.Fight(type, enemyPower);
        await client.Pass(played.Time);
        Done((await complete(played.IsWon)).Rewards, played.IsWon ? deed : "Lost" + deed);
        await client.HearAllAsync();
        return played.IsWon;
    }
}
