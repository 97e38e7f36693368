using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>The beginning and the end of a catch.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>Admits the catch of a creature on the map; false when it can't begin.</summary>
    public Task<bool> MapCreatureCatchBeginAsync(long dataRef, CatchType catchType, MapItemDesc mapInstance) => OrNothingAsync(async () =>
    {
        var reply = await localConnection.CreatureCatchBeginAsync(
            new CreatureCatchBeginReq { DataRef = dataRef, CatchType = catchType, MapInstance = mapInstance });
        if (reply.SpentResource is { } spent)
            TakeSpent([spent]);
        return reply.IsStarted;
    });

    /// <summary>Admits the catch of a campaign and takes its price; false when it can't begin.</summary>
    public Task<bool> MissionCreatureCatchBeginAsync(CampaignTypes campaignType, MissionDesc mission) => OrNothingAsync(async () =>
    {
        var reply = await localConnection.CreatureCatchBeginAsync(
            new CreatureCatchBeginReq { CampaignType = campaignType, Mission = mission, CatchType = CatchType.Mission });
        return reply.IsStarted;
    });

    /// <summary>Settles the catch of a creature on the map.</summary>
    /// <param name="dataRef">The species.</param>
    /// <param name="catchType">As the catch began.</param>
    /// <param name="resourcesSpent">What was used up in it.</param>
    /// <param name="isCatched">Whether the player has won.</param>
    /// <param name="mode">How the creature was met.</param>
    /// <param name="isPOICapture">Whether it belonged to a place.</param>
    public async Task<RewardList?> CreatureCatchCompletedAsync(
        long dataRef, CatchType catchType, ResourceInfo[]? resourcesSpent, bool isCatched, MapCreatureMode mode, bool isPOICapture)
    {
        var reply = await localConnection.CreatureCatchCompletedAsync(new CreatureCatchCompletedReq
        {
            DataRefToReward = dataRef,
            DataRefToAdd = dataRef,
            CatchType = catchType,
            IsCatched = isCatched,
            ResourcesSpent = resourcesSpent ?? [],
            MapMode = mode,
            IsPOICapture = isPOICapture,
        });
        TakeSpent(resourcesSpent);
        return reply.Rewards;
    }

    /// <summary>Settles the catch of a campaign.</summary>
    public async Task<RewardList?> CreatureCatchCompletedAsync(
        CampaignTypes campaignType, MissionDesc mission, long dataRef, ResourceInfo[]? resourcesSpent, bool isCatched)
    {
        var reply = await localConnection.CreatureCatchCompletedAsync(new CreatureCatchCompletedReq
        {
            CampaignType = campaignType,
            Mission = mission,
            CatchType = CatchType.Mission,
            DataRefToAdd = dataRef,
            IsCatched = isCatched,
            ResourcesSpent = resourcesSpent ?? [],
        });
        TakeSpent(resourcesSpent);
        if (reply.IsCatched)
            CompleteMission(campaignType, mission);
        return reply.Rewards;
    }

    /// <summary>Settles a catch of the tutorial; nothing once the tutorial is over.</summary>
    public async Task<RewardList?> TutorialCreatureCatchCompletedAsync(
        long dataRefToReward, long dataRefToAdd, ResourceInfo[]? resourcesSpent, bool isCatched)
    {
        if (Player.Tutorial.IsTutorialCompleted)
            return null;
        var reply = await localConnection.CreatureCatchCompletedAsync(new CreatureCatchCompletedReq
        {
            CatchType = CatchType.Tutorial,
            DataRefToReward = dataRefToReward,
            DataRefToAdd = dataRefToAdd,
            IsCatched = isCatched,
            ResourcesSpent = resourcesSpent ?? [],
        });
        return reply.Rewards;
    }

    /// <summary>Starts the cooldown of a place whose creature was caught.</summary>
    public void ProcessPointOfInterestCreatureCaptureSuccess(MapItemDesc poiDesc) =>
        localConnection.ProcessPointOfInterestCreatureCaptureSuccess(poiDesc);

    private static void TakeSpent(ResourceInfo[]? resources) => resources.ForEach(x => Player.ChangeResource(x.Type, -x.Count));

    /// <summary>Only the campaign that runs has a record in the profile.</summary>
    private static void CompleteMission(CampaignTypes campaignType, MissionDesc mission) =>
        Player.Campaign.GetMission(campaignType, mission)?.State = CampaignMissionState.Completed;
}
