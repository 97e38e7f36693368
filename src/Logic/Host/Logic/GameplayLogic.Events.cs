using System.Diagnostics.CodeAnalysis;
using RuvAzor.Data;
using RuvAzor.Utils;

namespace RuvAzor.Host;

public sealed partial class GameplayLogic
{
    public bool IsEventChanged() => Array.Exists(
        StaticData.S.GatheringEvents,
        x => ServerProfile.S.Items.GetEventInfo(x.DataId) is { } info
            ? !x.CheckSlots(info) || !IsEventAvailable(x.DataId, allowExpiredCoopEvents: true, allowCompletedCoopEvents: true)
            : x.IsActive(this, out _, out _));

    public bool IsEmptyOrAnyEventAvailable(long[]? eventDataRefs) =>
        eventDataRefs.IsEmpty()
        || Array.Exists(eventDataRefs, x => IsEventAvailable(x, allowExpiredCoopEvents: false, allowCompletedCoopEvents: false));

    public bool IsEventAvailable(long dataRef, bool allowExpiredCoopEvents, bool allowCompletedCoopEvents) =>
        IsEventAvailable(dataRef, allowExpiredCoopEvents, allowCompletedCoopEvents, out _);

    public bool IsEventAvailable(
        long dataRef, bool allowExpiredCoopEvents, bool allowCompletedCoopEvents, [NotNullWhen(true)] out PlayerEventInfo? info)
    {
        info = null;
        return RemoteGameData.GameEvents.TryGetValue(dataRef, out var eventInfo)
            && StaticData.S.GatheringEvents.Find(dataRef) is { } data
            && (data.MapWorld == null || data.MapWorld == ServerMap.S.CurrentLayer)
            && (allowCompletedCoopEvents || !data.IsCooperativeEvent || !Server.S.SystemData.IsCooperativeEventCompleted(dataRef))
            && IsEventActive(dataRef, eventInfo, allowExpiredCoopEvents, out info);
    }

    public List<PlayerEventInfo> GetActiveEvents(bool allowExpiredCoopEvents)
    {
        var result = new List<PlayerEventInfo>(16);
        foreach (var data in StaticData.S.GatheringEvents)
        {
            if (IsEventAvailable(data.DataId, allowExpiredCoopEvents, allowCompletedCoopEvents: true, out var info))
                result.Add(info);
        }

        return result;
    }

    public bool IsAvailableResource(RewardType type) => IsAvailableResource(type, out _);

    public bool IsAvailableResource(RewardType type, out bool isGuaranteed)
    {
        isGuaranteed = false;
        return !type.TryToResourceData(out var data) || IsAvailableResource(data, out isGuaranteed);
    }

    public bool IsAvailableResource(ResourceType type) => IsAvailableResource(type, out _);

    public bool IsAvailableResource(ResourceType type, out bool isGuaranteed) =>
        IsAvailableResource(StaticData.S.Resources.GetValueOrDefault(type), out isGuaranteed);

    public bool IsAvailableResource(RewardData data) => IsAvailableResource(data.Type);

    public bool IsAvailableResource(RewardData data, out bool isGuaranteed) => IsAvailableResource(data.Type, out isGuaranteed);

    public bool IsAvailableResource(ResourceData? data) => IsAvailableResource(data, out _);

    public bool IsAvailableResource(ResourceData? data, out bool isGuaranteed)
    {
        isGuaranteed = false;
        if (data == null)
            return false;
        if (data.EventDataRefs.IsEmpty())
            return true;
        if (data.MapLayerRefs.NotEmpty() && !data.MapLayerRefs.Contains(ServerMap.S.CurrentLayer))
            return false;
        if (!Array.Exists(data.EventDataRefs, IsRunning))
            return false;

        long now = GameplayTime.UtcTicks;
        isGuaranteed = ServerProfile.S.Items.ActiveItems.Exists(
            x => x is { Type: ConsumableItemType.GuaranteedEventResourcesDrop, GuaranteedEventResourcesDrop: { } drop }
                && data.EventDataRefs.Contains(drop.LinkedEventDataRef) && x.IsActive(now));
        return true;
    }

    private bool IsRunning(long dataRef) =>
        RemoteGameData.GameEvents.TryGetValue(dataRef, out var eventInfo)
        && IsEventActive(dataRef, eventInfo, allowExpiredCoopEvents: false, out _);

    private bool IsEventActive(
        long dataRef, GameEventInfo eventInfo, bool allowExpiredCoopEvents, [NotNullWhen(true)] out PlayerEventInfo? info)
    {
        info = ServerProfile.S.Items.GetEventInfo(dataRef);
        if (info == null)
            return false;
        if (GameplayTime.UtcNow < eventInfo.StartDateUtc.AddHours(eventInfo.DurationHours)
            || (allowExpiredCoopEvents && IsCooperativeRewardDue(dataRef, info)))
        {
            return true;
        }

        info = null;
        return false;
    }

    /// <summary>All players together have finished the event, this one has taken part and not been rewarded yet.</summary>
    private bool IsCooperativeRewardDue(long dataRef, PlayerEventInfo info)
    {
        var system = Server.S.SystemData;
        return StaticData.S.GatheringEvents.Find(dataRef) is { IsCooperativeEvent: true }
            && !info.WasCooperativeEventRewardReceived
            && RemoteGameData.Settings.ExorcismGlobalEventIteration >= info.CooperativeEventIteration
            && system.GetCurrentPlayerCooperativeEventProgress() >= 1
            && system.IsCooperativeEventCompleted(dataRef);
    }
}
