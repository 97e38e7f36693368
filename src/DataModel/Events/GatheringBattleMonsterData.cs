using LibCore.Serialization;

namespace RuvAzor.Data;

public class GatheringBattleMonsterData : Record
{
    public int Level { get; set; }

    public long DataRef { get; set; }

    protected override void Fields(FieldStream f)
    {
        Level = f.Int32(Level);
        DataRef = f.Int64(DataRef);
    }
}
