using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Something that a pet digs up on the map.</summary>
[BinSerializable("2ddb7d65-b1d8-46e4-b3df-f5d3cd2782c3")]
public class PetDigItemData : Record, IPrefabSettingsRef
{
    [PrimaryKey]
    public long DataId { get; set; }

    public string PrefabName { get; set; } = "";

    public float LifeTimeSec { get; set; }

    /// <summary>How far the avatar may go before the item is gone.</summary>
    public float LifeDistance { get; set; }

    public override string ToString() => $"[#{DataId}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        PrefabName = f.Text(PrefabName);
        LifeTimeSec = f.Float32(LifeTimeSec);
        LifeDistance = f.Float32(LifeDistance);
    }
}
