using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    private const int CampaignCheckPeriodMs = 1000;

    public async Task<RewardList?> OpenCampaignChestAsync(CampaignTypes campaignType, MissionDesc mission)
    {
        if (FindMission<ChestMissionData>(mission) is not { } data)
            return Refuse<RewardList>("Campaign or mission not found!");
        if (ServerProfile.S.Campaign.GetMission(campaignType, mission) is not { } progress)
            return Refuse<RewardList>($"Current campaign does not have mission with id {mission.MissionRef}!");
        if (progress.State == CampaignMissionState.Completed)
            return Refuse<RewardList>($"Campaign chest already opened {mission}");

        var rewards = GenerateRewards(data.Rewards, RewardSourceType.CampaignChest);
        progress.State = CampaignMissionState.Completed;
        await GrantAsync(rewards, ProfileUpdateFlags.Campaign);
        return rewards;
    }

    /// <summary>Brings the campaigns of all types up to date. The caller announces the part.</summary>
    internal bool UpdateProfileCampaigns(bool verifyData)
    {
        bool isChanged = false;
        foreach (var type in Enum.GetValues<CampaignTypes>())
            isChanged |= UpdateProfileCampaign(type, verifyData);
        return isChanged;
    }

    /// <summary>A mission of the game data, if it is of the kind asked for.</summary>
    private static T? FindMission<T>(MissionDesc mission)
        where T : CampaignMissionData =>
        StaticData.S.Campaigns.GetValueOrDefault(mission.CampaignRef)?.Missions.FirstOrDefault(x => x.DataId == mission.MissionRef) as T;

    private static bool IsChestOpeningMission(long campaignRef, CampaignMission mission) =>
        FindMission<ChestMissionData>(new MissionDesc(campaignRef, mission.MissionRef)) != null;

    private async Task CampaignBackgroundWorkerAsync(CancellationToken cancel)
    {
        Log.Log("CampaignBackgroundWorkerAsync Started");
        using var ticks = MainThread.Current.Every(TimeSpan.FromMilliseconds(CampaignCheckPeriodMs));
        try
        {
            do
                await RotateCampaignsAsync();
            while (await ticks.WaitForNextTickAsync(cancel));
        }
        finally
        {
            Log.Log("CampaignBackgroundWorkerAsync Stopped");
        }
    }

    private async Task RotateCampaignsAsync()
    {
        try
        {
            long now = GameplayTime.UtcTicks;
            bool isChanged = false;
            foreach (var campaign in ServerProfile.S.Campaign.Campaigns)
                isChanged |= campaign.NextCampaignRotationTimeUtc <= now && UpdateProfileCampaign(campaign.CampaignType, verifyData: true);
            if (isChanged)
                await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Campaign);
        }
        catch (Exception ex)
        {
            Log.LogError("Error in CampaignBackgroundWorkerAsync");
            Log.LogError(ex);
        }
    }
}
