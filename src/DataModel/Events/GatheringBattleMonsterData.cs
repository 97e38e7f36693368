using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An enemy in a battle that an amulet starts.</summary>
public class GatheringBattleMonsterData : Record
{
    public int Level { get; set; }

    /// <summary>Its species.</summary>
    public long DataRef { get; set; }

    protected override void Fields(FieldStream f)
    {
        Level = f.Int32(Level);
        DataRef = f.Int64(DataRef);
    }
}
