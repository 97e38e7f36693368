using LibCore.Serialization;

namespace RuvAzor.Data;

public class UpgradePriceLevel : Record
{
    public List<ResPriceData> Resources { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Resources = f.List(Resources) ?? [];
    }
}
