/*
 * Holds a price as an amount of one resource, with the type before the amount in the stream.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class ResPriceData : Record
{
    public ResourceType Type { get; set; }

    public int Amount { get; set; }

    public override string ToString() => $"[{Type} {Amount}]";

    protected override void Fields(FieldStream f)
    {
        Type = f.ResourceType(Type);
        Amount = f.Int32(Amount);
    }
}
