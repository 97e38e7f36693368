using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>How much each stat counts in battle power, and how strong the opponents of a player may be.</summary>
public class BattleBalancerData : Record
{
    public float Health { get; set; }

    public float Damage { get; set; }

    public float Resist { get; set; }

    public float Critical { get; set; }

    public float Armor { get; set; }

    public BalancerLevelRangeData[] LevelRanges { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Health = f.Float32(Health);
        Damage = f.Float32(Damage);
        Resist = f.Float32(Resist);
        Critical = f.Float32(Critical);
        Armor = f.Float32(Armor);
        LevelRanges = f.Array(LevelRanges) ?? [];
    }
}
