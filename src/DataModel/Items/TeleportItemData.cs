using LibCore.Serialization;

namespace RuvAzor.Data;

public class TeleportItemData : Record
{
    public float MinSpawnRadius { get; set; }

    public float MaxSpawnRadius { get; set; }

    public float MinTeleportDistance { get; set; }

    public float MaxTeleportDistance { get; set; }

    protected override void Fields(FieldStream f)
    {
        MinSpawnRadius = f.Float32(MinSpawnRadius);
        MaxSpawnRadius = f.Float32(MaxSpawnRadius);
        MinTeleportDistance = f.Float32(MinTeleportDistance);
        MaxTeleportDistance = f.Float32(MaxTeleportDistance);
    }
}
