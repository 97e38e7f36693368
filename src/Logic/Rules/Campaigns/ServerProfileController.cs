using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<RewardList?> OpenCampaignChestAsync(CampaignTypes campaignType, MissionDesc mission) => throw new NotImplementedException();
}
