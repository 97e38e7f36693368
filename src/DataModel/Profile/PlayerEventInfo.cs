using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>How far the player is in a gathering event.</summary>
[BinSerializable("a61065e2-70a4-4230-aecf-436edf9cd3a5")]
public class PlayerEventInfo
{
    public long DataStartTimeUTC { get; set; }

    public long EventDataRef { get; set; }

    /// <summary>The resource that each slot of the event asks for.</summary>
    public long[] SlotResourcesDataRefs { get; set; } = [];

    public int CurrentStage { get; set; }

    public bool WasCooperativeEventRewardReceived { get; set; }

    public int CooperativeEventIteration { get; set; }
}
