using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("dd016c52-5095-4629-9544-c7a1b489be9d")]
public class RewardInfo : Record, IAbstractSerializable
{
    public RewardType Type { get; set; }

    public long DataRef { get; set; }

    public int Amount { get; set; }

    protected override void Fields(FieldStream f)
    {
        Type = f.RewardType(Type);
        DataRef = f.Int64(DataRef);
        Amount = f.Int32(Amount);
    }
}
