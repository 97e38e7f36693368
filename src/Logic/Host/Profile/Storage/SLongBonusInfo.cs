using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The long bonus as it stands.</summary>
public sealed class SLongBonusInfo
{
    public LongBonusState LongBonusState { get; set; }

    public long EndStateTimeUTC { get; set; }

    public long DataRef { get; set; }

    public long ActivationTimeUTC { get; set; }

    public LongBonusType LongBonusType { get; set; }

    public LongBonusType PrevLBType { get; set; }

    public int ActivityCounter { get; set; }

    public static SLongBonusInfo? FromClientInfo(LongBonusInfo? x) => x == null ? null : new()
    {
        LongBonusState = x.LongBonusState,
        EndStateTimeUTC = x.EndStateTimeUTC,
        DataRef = x.DataRef,
        ActivationTimeUTC = x.ActivationTimeUTC,
        LongBonusType = x.LongBonusType,
        PrevLBType = x.PrevLongBonusType,
        ActivityCounter = x.ActivityCounter,
    };

    public LongBonusInfo ToClientInfo() => new()
    {
        LongBonusState = LongBonusState,
        EndStateTimeUTC = EndStateTimeUTC,
        DataRef = DataRef,
        ActivationTimeUTC = ActivationTimeUTC,
        LongBonusType = LongBonusType,
        PrevLongBonusType = PrevLBType,
        ActivityCounter = ActivityCounter,
    };
}
