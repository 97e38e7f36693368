using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    private static bool TryParseCampaign(string[] parts, out CampaignTypes type)
    {
        type = default;
        if (parts.Length != 1 || parts[0].Length == 0)
            return Refuse<bool>("Invalid arguments!");
        type = Enum.Parse<CampaignTypes>(parts[0]);
        return true;
    }

    private async Task ResetCampaignAsync(string[] parts)
    {
        if (!TryParseCampaign(parts, out var type))
            return;
        var profile = ServerProfile.S.Campaign;
        profile.Campaigns = Array.FindAll(profile.Campaigns, x => x.CampaignType != type);
        UpdateProfileCampaign(type, verifyData: true);
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Campaign);
    }

    private async Task RotateCampaignAsync(string[] parts)
    {
        if (!TryParseCampaign(parts, out var type))
            return;
        if (Array.Find(ServerProfile.S.Campaign.Campaigns, x => x.CampaignType == type) is not { } campaign)
        {
            Log.LogError("Failure! No current campaign!");
            return;
        }

        campaign.NextCampaignRotationTimeUtc = GameplayTime.UtcTicks;
        UpdateProfileCampaign(type, verifyData: true);
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Campaign);
    }

    /// <summary>Wins the next mission, or takes the last one back. Chests stay for the player to open.</summary>
    private static async Task MoveCampaignAsync(string[] parts, bool isForward)
    {
        if (!TryParseCampaign(parts, out var type))
            return;
        var campaign = ServerProfile.S.Campaign.Campaigns.First(x => x.CampaignType == type);
        var mission = isForward
            ? Array.Find(
                campaign.Missions,
                x => x.State == CampaignMissionState.NotCompleted && !IsChestOpeningMission(campaign.CampaignRef, x))
            : Array.FindLast(campaign.Missions, x => x.State == CampaignMissionState.Completed);
        if (mission == null)
            return;
        mission.State = isForward ? CampaignMissionState.Completed : CampaignMissionState.NotCompleted;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Campaign);
    }
}
