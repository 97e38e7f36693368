using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>One thing that a player receives.</summary>
[BinSerializable("dd016c52-5095-4629-9544-c7a1b489be9d")]
public class RewardInfo : Record
{
    public RewardType Type { get; set; }

    /// <summary>The species, the chest or the like, where the kind of reward needs one.</summary>
    public long DataRef { get; set; }

    public int Amount { get; set; }

    public override string ToString() => $"[#{Type} data=#{DataRef} x{Amount}]";

    protected override void Fields(FieldStream f)
    {
        Type = f.RewardType(Type);
        DataRef = f.Int64(DataRef);
        Amount = f.Int32(Amount);
    }
}
