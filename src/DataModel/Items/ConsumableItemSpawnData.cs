using LibCore.Serialization;

namespace RuvAzor.Data;

public class ConsumableItemSpawnData : Record
{
    public float MinSpawnRadius { get; set; }

    public float MaxSpawnRadius { get; set; }

    protected override void Fields(FieldStream f)
    {
        MinSpawnRadius = f.Float32(MinSpawnRadius);
        MaxSpawnRadius = f.Float32(MaxSpawnRadius);
    }
}
