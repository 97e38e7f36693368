/*
 * Keeps the player's gathering events in step with the static data and pays out their stages.
 * CheckEventsAsync drops events that are over, adds those that have become active, and saves with
 * the combined flags of both. TryGetGatheringEventRewardAsync works on one held event: it checks
 * everything, takes the price, moves the stage on and then applies the rewards. Cooperative events
 * also carry an iteration number, which ties the player's progress and reward to one round.
 */
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>An event gives its first resources once, however often the game drops it and takes it up again.</summary>
    private readonly HashSet<long> gameSessionProcessedStartResourcesEventIds = [];

    private static int CooperativeEventIteration => StaticData.S.RemoteGameData.Settings.ExorcismGlobalEventIteration;

    /// <summary>
    /// The stored counter belongs to the iteration stored beside it. A counter of 7 from iteration
    /// 3 therefore reads as 0 once iteration 4 runs.
    /// </summary>
    public int GetCurrentPlayerCooperativeEventProgress()
    {
        var progress = ServerProfile.S.Progress;
        return progress.ExorcismGlobalEventIteration == CooperativeEventIteration ? progress.ExorcismGlobalEventCounter : 0;
    }

    /// <summary>
    /// Dropping has to come first: StartNewEvents skips an event that the player still holds, so a
    /// cooperative event whose round has changed can be replaced by its new round in the same call.
    /// The operator | runs both sides in this order.
    /// </summary>
    public Task CheckEventsAsync() => SaveAndSendProfileChangesAsync(DropEndedEvents() | StartNewEvents());

    public async Task<TryGetGatheringEventRewardRes> TryGetGatheringEventRewardAsync(long dataRef)
    {
        var refused = new TryGetGatheringEventRewardRes();
        if (StaticData.S.GatheringEvents.Find(dataRef) is not { } data)
            return Refuse($"Unavailable gathering event with Id #{dataRef}", refused);
        if (ServerProfile.S.Items.GetEventInfo(dataRef) is not { } info)
            return Refuse($"Gathering event {data} is not active at that moment", refused);
        if (!data.CheckSlots(info))
            return Refuse($"Slots count {info} not expected", refused);
        if (info.CurrentStage < 0 || info.CurrentStage >= data.Stages.Length)
            return Refuse($"Stage {info.CurrentStage} not expected", refused);
        if (data.IsCooperativeEvent && info.WasCooperativeEventRewardReceived)
            return Refuse("Cooperative event reward was already obained!", refused);

        // Rewards and price are both read at the stage being completed, before CurrentStage moves
        // on.
        var rewards = GenerateRewards(data.Stages[info.CurrentStage].Rewards, RewardSourceType.GatheringEvent);
        var price = data.GetResource(info.CurrentStage, info.SlotResourcesDataRefs[info.CurrentStage]);
        // Payment is the last check, so a refusal for another reason costs nothing. A cooperative
        // event takes no payment; its flag limits it to one reward instead.
        if (!data.IsCooperativeEvent && !TryPay(price.Type, price.Amount))
            return Refuse($"Not enought resource for event {data} at that moment", refused);
        info.WasCooperativeEventRewardReceived |= data.IsCooperativeEvent;

        // The last stage can be done again and again.
        info.CurrentStage = Math.Min(info.CurrentStage + 1, data.Stages.Length - 1);
        ApplyRewardsLogic(rewards);
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection | ProfileUpdateFlags.Items);
        return new TryGetGatheringEventRewardRes { Rewards = rewards };
    }

    private ProfileUpdateFlags DropEndedEvents()
    {
        var items = ServerProfile.S.Items;
        // A cooperative event that is over stays while its reward is still open, so the player can
        // collect it. ToArray is needed because the loop removes entries from the list that the
        // query reads.
        var ended = items.PlayerEvents.Where(x => !IsGoingOn(x) && !IsCooperativeRewardOpen(x)).ToArray();
        foreach (var info in ended)
        {
            // Active items that guarantee drops for this event go with it, as they are linked to
            // it by its id.
            items.PlayerEvents.Remove(info);
            items.ActiveItems.RemoveAll(
                x => x.Type == ConsumableItemType.GuaranteedEventResourcesDrop
                    && x.GuaranteedEventResourcesDrop?.LinkedEventDataRef == info.EventDataRef);
        }

        return ended.Length > 0 ? ProfileUpdateFlags.Items : ProfileUpdateFlags.None;
    }

    /// <summary>The player may be in another world than the event: it goes on, and so does what was reached in it.</summary>
    private bool IsGoingOn(PlayerEventInfo info) =>
        StaticData.S.GatheringEvents.Find(info.EventDataRef) is { } data
        && (!data.IsCooperativeEvent || info.CooperativeEventIteration >= CooperativeEventIteration)
        && data.IsActive(ConditionCtx, out _, out _);

    /// <summary>All players have reached the goal, and this one has helped but not been rewarded yet.</summary>
    private bool IsCooperativeRewardOpen(PlayerEventInfo info) =>
        StaticData.S.GatheringEvents.Find(info.EventDataRef) is { IsCooperativeEvent: true }
        && info.CooperativeEventIteration <= CooperativeEventIteration
        && !info.WasCooperativeEventRewardReceived
        && GetCurrentPlayerCooperativeEventProgress() >= 1
        && Server.S.SystemData.IsCooperativeEventCompleted(info.EventDataRef);

    private ProfileUpdateFlags StartNewEvents()
    {
        var changes = ProfileUpdateFlags.None;
        foreach (var data in StaticData.S.GatheringEvents)
        {
            // An event that is already held keeps its stage and slots; only an active one that is
            // missing is added, with the slots that IsActive reports.
            if (ServerProfile.S.Items.GetEventInfo(data.DataId) != null || !data.IsActive(ConditionCtx, out _, out long[]? slots))
                continue;
            ServerProfile.S.Items.PlayerEvents.Add(new PlayerEventInfo
            {
                EventDataRef = data.DataId,
                DataStartTimeUTC = GameplayTime.UtcTicks,
                SlotResourcesDataRefs = slots,
                CooperativeEventIteration = CooperativeEventIteration,
            });
            changes |= ProfileUpdateFlags.Items | GiveStartResources(data);
        }

        return changes;
    }

    private ProfileUpdateFlags GiveStartResources(GatheringEventData data)
    {
        // Add returns false for an id that is already in the set. The id is recorded before the
        // stock is looked at, so a player who had enough the first time gets nothing later from
        // this controller either.
        if (data.StartResources is not { } start || !gameSessionProcessedStartResourcesEventIds.Add(data.DataId))
            return ProfileUpdateFlags.None;
        int held = ServerProfile.S.GetResource(start.Type);
        if (held > start.MinInventoryCount)
            return ProfileUpdateFlags.None;
        // Tops the stock up to Count: with a Count of 10, a MinInventoryCount of 5 and 3 held, 7
        // are given; with 6 held, none.
        var missing = new RewardInfo { Type = start.Type.ToRewardType(), Amount = start.Count - held };
        return ApplyRewardsLogic(new RewardList(RewardSourceType.GatheringEvent, missing));
    }
}
