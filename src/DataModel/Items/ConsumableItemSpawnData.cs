using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An item that makes other things appear around the player, at a distance in metres.</summary>
public abstract class ConsumableItemSpawnData : Record, IConsumableItemDataEx
{
    public float MinSpawnRadius { get; set; }

    public float MaxSpawnRadius { get; set; }

    protected override void Fields(FieldStream f)
    {
        MinSpawnRadius = f.Float32(MinSpawnRadius);
        MaxSpawnRadius = f.Float32(MaxSpawnRadius);
    }
}
