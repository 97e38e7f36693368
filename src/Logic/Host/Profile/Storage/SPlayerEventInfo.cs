using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>An event the player takes part in.</summary>
public sealed class SPlayerEventInfo
{
    public long DataStartTimeUTC { get; set; }

    public long EventDataRef { get; set; }

    public long[]? SlotDataRefs { get; set; }

    public int CurrentStage { get; set; }

    public bool WasCooperativeEventRewardReceived { get; set; }

    public int CooperativeEventIteration { get; set; }

    public static SPlayerEventInfo FromClientInfo(PlayerEventInfo x) => new()
    {
        DataStartTimeUTC = x.DataStartTimeUTC,
        EventDataRef = x.EventDataRef,
        SlotDataRefs = x.SlotResourcesDataRefs,
        CurrentStage = x.CurrentStage,
        WasCooperativeEventRewardReceived = x.WasCooperativeEventRewardReceived,
        CooperativeEventIteration = x.CooperativeEventIteration,
    };

    public PlayerEventInfo ToClientInfo() => new()
    {
        DataStartTimeUTC = DataStartTimeUTC,
        EventDataRef = EventDataRef,
        SlotResourcesDataRefs = SlotDataRefs ?? [],
        CurrentStage = CurrentStage,
        WasCooperativeEventRewardReceived = WasCooperativeEventRewardReceived,
        CooperativeEventIteration = CooperativeEventIteration,
    };
}
