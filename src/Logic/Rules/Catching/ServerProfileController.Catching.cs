using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<CreatureCatchBeginRes> CreatureCatchBeginAsync(CreatureCatchBeginReq msg)
    {
        var result = new CreatureCatchBeginRes { IsStarted = true };
        var changes = ProfileUpdateFlags.None;
        if (msg.Mission is { } mission)
        {
            result.IsStarted = BeginMission(msg.CampaignType.GetValueOrDefault(), mission);
            if (result.IsStarted)
                changes = ProfileUpdateFlags.Progress;
        }

        if (msg.MapInstance is { } target)
        {
            if (IsExorcism(msg.CatchType))
            {
                var amulet = StaticData.S.Creatures[msg.DataRef].GetExorcismResourceType();
                if (ServerProfile.S.GetResource(amulet) < 1)
                    return result;
                ServerProfile.S.ChangeResource(amulet, -1);
                result.SpentResource = new ResourceInfo { Type = amulet, Count = 1 };
                changes |= ProfileUpdateFlags.Progress;
            }

            TakeCreatureOffMap(target);
            changes |= TryUseAmuletBonusForCatchingAsync();
        }

        await SaveAndSendProfileChangesAsync(changes);
        return result;
    }

    public void ProcessPointOfInterestCreatureCaptureSuccess(MapItemDesc mapPOI)
    {
        if (FindReadyPointOfInterest(mapPOI, PointOfInterestLogicalType.CreatureCapture, "Creature capture POI") is not var (place, data))
            return;
        StartCooldown(place, data);
        Server.S.ProcessGameEvent(new MapQuadsUpdatedEvent());
    }

    private static bool IsExorcism(CatchType type) => type is CatchType.Exorcism or CatchType.ExorcismGlobalEvent;

    private static CatchIncreasedRewardsItemData? GetActiveAmuletOfWealthData() =>
        ServerProfile.S.Items.ActiveItems.Find(x => x.Type == ConsumableItemType.CatchIncreasedRewards)
            is { ActivationsBased: { RemainingActivationsCount: > 0 } uses }
            && uses.ResourceType.TryToConsumableData(out var data)
            ? data.Get<CatchIncreasedRewardsItemData>()
            : null;

    private void TakeCreatureOffMap(MapItemDesc target)
    {
        if (ServerMap.S.GlobalCreatures.RemoveAll(x => x.Id == target.itemId) == 0
            && RemoveCreatures(ServerMap.S.GetExistingQuad(target.quadId), x => x.Id == target.itemId) == 0)
        {
            return;
        }

        SaveAndSendMapChanges();
    }
}
