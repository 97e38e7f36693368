using RuvAzor.Data;

namespace OrvikClient.Logic;

public sealed partial class ClientProfileController
{
    /// <summary>Opens a chest on a campaign's way; nothing when it can't be opened.</summary>
    public Task<RewardList?> OpenCampaignChestAsync(CampaignTypes campaignType, MissionDesc mission) =>
        OrNothingAsync(() => localConnection.OpenCampaignChestAsync(campaignType, mission));
}
