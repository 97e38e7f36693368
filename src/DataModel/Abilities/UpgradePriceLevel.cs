using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The price of one upgrade step.</summary>
public class UpgradePriceLevel : Record
{
    public List<ResPriceData> Resources { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Resources = f.List(Resources) ?? [];
    }
}
