using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("41aba212-adb5-488a-a6c6-3bb03f0a5a81")]
public class BonusPackActivationLinkedOfferConditionInfo : Record, IAbstractSerializable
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
