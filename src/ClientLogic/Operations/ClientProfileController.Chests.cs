using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What the player opens and picks up. There are no rewards for what can't be collected, or was collected before.</summary>
public sealed partial class ClientProfileController
{
    public async Task<RewardList?> OpenChestAsync(MapChestInfo chestInfo) =>
        (await localConnection.OpenChestAsync(chestInfo.ToDesc()))?.Rewards;

    public async Task<RewardList?> OpenPointOfInterestChestAsync(MapPointOfInterestInfo poiInfo) =>
        (await localConnection.OpenPointOfInterestChestAsync(poiInfo.ToDesc()))?.Rewards;

    public async Task<RewardList?> ObtainClickableItemAsync(MapClickableItemInfo clickableItemInfo) =>
        (await localConnection.ObtainClickableItemAsync(clickableItemInfo.ToDesc()))?.Rewards;

    /// <summary>What the player's pet has dug up.</summary>
    public async Task<RewardList?> ObtainFakeClickableItemAsync(MapFakeClickableItemInfo clickableItemInfo) =>
        (await localConnection.ObtainFakeClickableItemAsync(clickableItemInfo.ToDesc()))?.Rewards;

    public async Task<RewardList?> ObtainPointOfInterestClickableItemAsync(MapPointOfInterestInfo poiInfo) =>
        (await localConnection.ObtainPointOfInterestClickableItemAsync(poiInfo.ToDesc()))?.Rewards;

    public async Task<RewardList?> OpenTutorialChestAsync(MapChestInfo chest) => await localConnection.OpenTutorialChestAsync(chest);

    /// <summary>A chest on a campaign's way.</summary>
    public Task<RewardList?> OpenCampaignChestAsync(CampaignTypes campaignType, MissionDesc mission) =>
        OrNothingAsync(() => localConnection.OpenCampaignChestAsync(campaignType, mission));
}
