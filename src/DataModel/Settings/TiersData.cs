using LibCore.Serialization;

namespace RuvAzor.Data;

public class TiersData : Record
{
    public Tier[] Tiers { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Tiers = f.Array(Tiers) ?? [];
    }
}
