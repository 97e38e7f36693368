/*
 * Settles finished battles and pays for them. BattleCompletedAsync lets SettleAsync count the
 * battle and pick a reward table, draws from that table, adds the rating and duelist points, and
 * hands everything to one GrantAsync call together with the flags of the changed profile parts.
 * SettleAsync sends each kind of battle to its own settlement method, which works on the shared
 * ServerProfile.S and reads the rules from StaticData.S. A cancelled search skips the settlement
 * and grants only its rating change.
 */
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<BattleCompletedRes> BattleCompletedAsync(BattleCompletedReq msg)
    {
        // Read before anything is granted, so that the response carries the rating without
        // msg.RatingDelta.
        int oldRating = ServerProfile.S.GetResource(ResourceType.Rating);
        var (rewardData, changes) = await SettleAsync(msg);
        // The single | evaluates both calls, so the contract and the quests both advance; their
        // flags join those of the settlement for one announcement.
        if (msg.IsWin && ServerProfile.S.Tutorial.IsTutorialCompleted)
            changes |= Contracts_ProcessOperation(ContractTypes.BattleVictory, 1) | Quests.OnBattleWon();
        int battles = ServerProfile.S.Progress.ArenaBattles;

        // rewardData is null when the battle earns nothing, as after a lost mission, yet the
        // points below still need a list to go into.
        var drawn = DrawRewards(rewardData);
        AddPoints(RewardType.Rating, msg.RatingDelta);
        AddPoints(RewardType.DuelistPoints, msg.DuelistPointsDelta);
        var rewards = new RewardList(RewardSourceType.BattleEnd, drawn);
        await GrantAsync(rewards, changes);
        return new BattleCompletedRes { IsWin = msg.IsWin, NumArenaBattles = battles, OldRating = oldRating, Rewards = rewards };

        // A delta of 0 leaves no entry in the reward list, while a loss of 15 is kept as an entry
        // with Amount -15.
        void AddPoints(RewardType type, int delta)
        {
            if (delta != 0)
                drawn.Add(new RewardInfo { Type = type, Amount = delta });
        }
    }

    public async Task BattleSearchCancelledAsync(BattleSearchCancelledReq msg)
    {
        if (msg.RatingDelta == 0)
            return;
        var rating = new RewardInfo { Type = RewardType.Rating, Amount = msg.RatingDelta };
        await GrantAsync(new RewardList(RewardSourceType.BattleEnd, rating), ProfileUpdateFlags.None);
    }

    /// <summary>
    /// Counts the battle and tells what it is worth. Its kind shows in the fields that are set, and only without them in its type.
    /// </summary>
    private async Task<(RewardDataList? Rewards, ProfileUpdateFlags Changes)> SettleAsync(BattleCompletedReq msg)
    {
        // The order of these checks decides: a message with both Mission and BossBattleDataId is
        // settled as a mission, and BattleType counts only when all four fields are null.
        bool isWin = msg.IsWin;
        var settings = StaticData.S.Settings;
        var progress = ServerProfile.S.Progress;
        if (msg.Mission is { } mission)
            return SettleMission(isWin, msg.CampaignType, mission);
        if (msg.BossBattleDataId is { } bossId)
            return (SettleBossBattle(isWin, bossId, msg.MapItem), default);
        if (msg.POIType is { } place)
            return (await SettlePointOfInterestBossBattleAsync(isWin, place, msg.MapItem), default);
        // This id is looked up among the creatures, not the bosses, and a defeat pays the general
        // losing reward.
        if (msg.BossDataId is { } speciesId)
            return (isWin ? FindGuardianRewards(speciesId) : settings.BattleRewardsLose, default);

        switch (msg.BattleType)
        {
            case BattleType.Duel:
                return await SettleDuelAsync(isWin, msg.MapItem);
            case BattleType.EnemyAssault:
                // Only the chosen branch is evaluated, so exactly one counter goes up; the discard
                // makes the expression a valid statement.
                _ = isWin ? progress.EnemyAssaultWins++ : progress.EnemyAssaultLosses++;
                return (settings.EnemyAssaultBattleVictoryRewards, default);
            case BattleType.GladiatorArena:
                SettleGladiatorArena(isWin, msg.GladiatorArenaKilledCreaturesList);
                return (isWin ? settings.GladiatorArenaBattleRewardsWin : settings.GladiatorArenaBattleRewardsLose, default);
            // A capture pays nothing by itself, since the shaft pays through later claims. A win
            // without a map item throws, which ends BattleCompletedAsync before its points are
            // granted.
            case BattleType.MineShaftCapture:
                if (isWin)
                    CompleteMineShaftCapture(msg.MapItem ?? throw new ArgumentException("A captured mine shaft must be named"));
                return default;
            case BattleType.ChaosDungeon:
                return (isWin ? settings.ChaosDungeonRewardsWin : settings.ChaosDungeonRewardsLose, default);
            default:
                SettleArena(isWin);
                return (isWin ? settings.BattleRewardsWin : settings.BattleRewardsLose, default);
        }
    }

    private static (RewardDataList? Rewards, ProfileUpdateFlags Changes) SettleMission(
        bool isWin, CampaignTypes? campaignType, MissionDesc mission)
    {
        var profile = ServerProfile.S;
        // Campaign battles fought during the tutorial are left out of the counters, but a win
        // there still goes on to its reward.
        if (profile.Tutorial.IsTutorialCompleted)
            _ = isWin ? profile.Progress.CampaignWins++ : profile.Progress.CampaignLoses++;
        if (!isWin)
            return default;
        if (FindMission<BattleMissionData>(mission) is not { } data)
            return Refuse<(RewardDataList?, ProfileUpdateFlags)>("Campaign or mission not found!");
        // The reward doesn't depend on the player's campaign state: without a campaign type or a
        // matching mission it is paid, but nothing is marked as completed and no Campaign flag is
        // returned.
        if (campaignType == null || profile.Campaign.GetMission(campaignType.Value, mission) is not { } won)
            return (data.Rewards, default);
        won.State = CampaignMissionState.Completed;
        return (data.Rewards, ProfileUpdateFlags.Campaign);
    }

    /// <summary>What the creature called by an amulet leaves behind.</summary>
    private static RewardDataList? FindGuardianRewards(long speciesId)
    {
        if (StaticData.S.Creatures.TryGetValue(speciesId, out var species))
            return species.RewardsForBattle;
        Log.Log($"Boss DataId= #{speciesId} not found");
        return null;
    }
}
