using LibCore.Serialization;

namespace RuvAzor.Data;

public class UpgradeLevelData : Record
{
    public int Creatures { get; set; }

    public ResourceType MoneyType { get; set; }

    public int Price { get; set; }

    protected override void Fields(FieldStream f)
    {
        Creatures = f.Int32(Creatures);
        MoneyType = f.ResourceType(MoneyType);
        Price = f.Int32(Price);
    }
}
