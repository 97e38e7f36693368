/*
 * Adds a minimum and maximum teleport distance to the inherited spawn radii.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Takes the player some distance away, in any direction.</summary>
[BinSerializable("9869fc80-8a23-4f46-81f5-518f2fa07a8e")]
public class TeleportItemData : ConsumableItemSpawnData
{
    public float MinTeleportDistance { get; set; }

    public float MaxTeleportDistance { get; set; }

    protected override void Fields(FieldStream f)
    {
        // The inherited radii come first in the stream, and reading depends on that order.
        base.Fields(f);
        MinTeleportDistance = f.Float32(MinTeleportDistance);
        MaxTeleportDistance = f.Float32(MaxTeleportDistance);
    }
}
