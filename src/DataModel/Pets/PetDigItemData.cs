using LibCore.Serialization;

namespace RuvAzor.Data;

public class PetDigItemData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public string PrefabName { get; set; } = "";

    public float LifeTimeSec { get; set; }

    public float LifeDistance { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        PrefabName = f.Text(PrefabName);
        LifeTimeSec = f.Float32(LifeTimeSec);
        LifeDistance = f.Float32(LifeDistance);
    }
}
