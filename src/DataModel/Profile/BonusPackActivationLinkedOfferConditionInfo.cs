using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Another offer that must be over before a bonus pack appears.</summary>
[BinSerializable("41aba212-adb5-488a-a6c6-3bb03f0a5a81")]
public class BonusPackActivationLinkedOfferConditionInfo : Record
{
    public long OfferRef { get; set; }

    public int DelayInSeconds { get; set; }

    public BonusPackOfferStateType OfferState { get; set; }

    protected override void Fields(FieldStream f)
    {
        OfferRef = f.Int64(OfferRef);
        DelayInSeconds = f.Int32(DelayInSeconds);
        OfferState = f.Enum(OfferState);
    }
}
