using RuvAzor.Data;
using RuvAzor.Data.Items;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<CreatureCatchBeginRes> CreatureCatchBeginAsync(CreatureCatchBeginReq msg) => throw new NotImplementedException();

    public Task<CreatureCatchCompletedRes> CreatureCatchCompletedAsync(CreatureCatchCompletedReq msg) => throw new NotImplementedException();

    public void ProcessPointOfInterestCreatureCaptureSuccess(MapItemDesc mapPOI) => throw new NotImplementedException();

    /// <summary>The rewards are there for a species that is new to the collection; the caller applies and announces them.</summary>
    private Task<AddCollectedCreatureRes> AddCreatureToCollectionAsync(CreatureData dataForAdd, int count, bool isCaughtByHand) => throw new NotImplementedException();

    private static CatchIncreasedRewardsItemData? GetActiveAmuletOfWealthData() => throw new NotImplementedException();
}
