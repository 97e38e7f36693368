using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What a creature of one rarity needs for its next level.</summary>
public class UpgradeLevelData : Record
{
    /// <summary>Copies of the species.</summary>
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
