using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Opens a chest on the campaign's way; nothing when it can't be opened or was opened before.</summary>
    Task<RewardList?> OpenCampaignChestAsync(CampaignTypes campaignType, MissionDesc mission);
}
