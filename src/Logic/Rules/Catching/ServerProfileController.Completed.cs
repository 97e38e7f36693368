using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<CreatureCatchCompletedRes> CreatureCatchCompletedAsync(CreatureCatchCompletedReq msg)
    {
        var result = new CreatureCatchCompletedRes { IsCatched = msg.IsCatched };
        var changes = ProfileUpdateFlags.Progress | SpendCatchingItems(msg.ResourcesSpent);
        if (ServerProfile.S.Tutorial.IsTutorialCompleted)
            CountCatch(msg);
        if (msg.IsCatched)
            changes |= await RewardCatchAsync(msg, result);

        await SaveAndSendProfileChangesAsync(changes);
        await CheckLevelUpAsync(result.Rewards);
        return result;
    }

    private static bool IsCampaignCatch(CreatureCatchCompletedReq msg) => msg.Mission is { IsEmpty: false };

    private static void CountCatch(CreatureCatchCompletedReq msg)
    {
        var progress = ServerProfile.S.Progress;
        int win = msg.IsCatched ? 1 : 0;
        int loss = 1 - win;
        if (IsCampaignCatch(msg))
        {
            progress.CampaignCatchWins += win;
            progress.CampaignCatchLoses += loss;
        }
        else if (msg.IsPOICapture)
        {
            progress.POIMapCatchWins += win;
            progress.POIMapCatchLoses += loss;
        }
        else
        {
            progress.MapCatchWins += win;
            progress.MapCatchLoses += loss;
        }
    }

    /// <summary>All players drive out together; each run of the event counts anew.</summary>
    private static void CountGlobalExorcism()
    {
        var progress = ServerProfile.S.Progress;
        int iteration = StaticData.S.RemoteGameData.Settings.ExorcismGlobalEventIteration;
        progress.ExorcismGlobalEventCounter = progress.ExorcismGlobalEventIteration == iteration ? progress.ExorcismGlobalEventCounter + 1 : 1;
        progress.ExorcismGlobalEventIteration = iteration;
    }

    private static RewardDataList? FindCatchRewards(CreatureCatchCompletedReq msg)
    {
        var species = StaticData.S.Creatures.GetValueOrDefault(msg.DataRefToReward);
        return IsExorcism(msg.CatchType) ? species?.RewardsForExorcism : species?.RewardsForCrawl;
    }

    private ProfileUpdateFlags SpendCatchingItems(ResourceInfo[] spent)
    {
        var changes = ProfileUpdateFlags.None;
        foreach (var item in spent)
        {
            changes |= Contracts_ProcessItemUsage(ContractTypes.CatchingItemUsage, item.Type, item.Count);
            changes |= Quests.OnItemUsedInCatching(item.Type, item.Count);
            ServerProfile.S.ChangeResource(item.Type, -item.Count);
        }

        return changes;
    }

    private async Task<ProfileUpdateFlags> RewardCatchAsync(CreatureCatchCompletedReq msg, CreatureCatchCompletedRes result)
    {
        var changes = ProfileUpdateFlags.None;
        float multiplier = 1;
        if (msg.Mission == null)
        {
            if (IsExorcism(msg.CatchType) || msg.CatchType is CatchType.Default or CatchType.Auto or CatchType.PowerMeter)
                multiplier = await UseRewardsMultiplierAsync();
            if (msg.CatchType == CatchType.ExorcismGlobalEvent)
                CountGlobalExorcism();
        }

        var missionRewards = IsCampaignCatch(msg) ? CompleteCatchMission(msg, ref changes) : null;
        if (!StaticData.S.Creatures.TryGetValue(msg.DataRefToAdd, out var species))
        {
            Log.LogError($"Data #{msg.DataRefToAdd} not found!");
            return changes;
        }

        List<RewardInfo> rewards = [];
        if (!IsCampaignCatch(msg) && !IsExorcism(msg.CatchType) && msg.CatchType != CatchType.RescuedCharacter && !species.CannotAddToCollection)
        {
            int count = Math.Max(1, MathEx.RoundToInt(multiplier));
            changes |= ProfileUpdateFlags.Collection
                | Contracts_ProcessCreatureCapture(species.Rarity, count)
                | Quests.OnCreatureCatched(species.Rarity)
                | CountNewSpecies(species);
            rewards.AddRange((await AddCreatureToCollectionAsync(species, count, isCaughtByHand: msg.CatchType != CatchType.Auto)).Rewards);
        }

        rewards.AddRange(DrawRewards(missionRewards ?? FindCatchRewards(msg)));
        result.CreatureId = species.DataId;
        result.Rewards = MultiplyRewards(rewards, RewardSourceType.Catched, multiplier);
        changes |= ApplyRewardsLogic(result.Rewards);
        if (IsExorcism(msg.CatchType))
            changes |= Contracts_ProcessOperation(ContractTypes.Exorcism, 1);
        return changes;
    }

    /// <summary>The mission's own rewards; without them the species' hold.</summary>
    private static RewardDataList? CompleteCatchMission(CreatureCatchCompletedReq msg, ref ProfileUpdateFlags changes)
    {
        var mission = msg.Mission.GetValueOrDefault();
        var missions = StaticData.S.Campaigns.GetValueOrDefault(mission.CampaignRef)?.Missions ?? [];
        if (Array.Find(missions, x => x.DataId == mission.MissionRef) is not CatchMissionData data)
            return Refuse<RewardDataList>("Campaign or mission not found!");
        if (ServerProfile.S.Campaign.GetMission(msg.CampaignType, mission) is { } played)
        {
            played.State = CampaignMissionState.Completed;
            changes |= ProfileUpdateFlags.Campaign;
        }

        return data.Rewards;
    }
}
