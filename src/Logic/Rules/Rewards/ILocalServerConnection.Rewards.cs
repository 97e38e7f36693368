using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Grants what the client says. False when it is due for a watched video and the day's videos are used up.</summary>
    Task<bool> ApplyBonusRewardsAsync(RewardList rewards, bool useVideo);

    /// <summary>Takes over what the client has restored or spent by itself.</summary>
    Task ChangeResourcesAsync(ChangeResourcesReq msg);
}
