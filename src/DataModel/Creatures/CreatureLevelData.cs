/*
 * Keeps one upgrade record per rarity in a single row and picks among them by rarity. The same
 * Fields pass serves reading and writing, so its order is the stored layout.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What it costs to bring a creature of each rarity to a level.</summary>
public class CreatureLevelData : Record
{
    [PrimaryKey]
    [AutoIncrement]
    public long DataId { get; set; }

    public UpgradeLevelData? Common { get; set; }

    public UpgradeLevelData? Rare { get; set; }

    public UpgradeLevelData? Epic { get; set; }

    public UpgradeLevelData? Legendary { get; set; }

    /// <summary>
    /// Null means either a rarity outside these four, such as a default 0, or a record that was
    /// left empty, so callers need to handle it.
    /// </summary>
    public UpgradeLevelData? GetUpgradeLevelData(CreatureRarityType rarity) => rarity switch
    {
        CreatureRarityType.Common => Common,
        CreatureRarityType.Rare => Rare,
        CreatureRarityType.Epic => Epic,
        CreatureRarityType.Legendary => Legendary,
        _ => null,
    };

    public override string ToString() => $"[#{DataId}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        Common = f.Record(Common);
        Rare = f.Record(Rare);
        Epic = f.Record(Epic);
        Legendary = f.Record(Legendary);
    }
}
