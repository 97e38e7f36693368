/*
 * Schedules one creature of a bait by UTC time; the flags for forced spawning and for being
 * processed start as false.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A creature that a bait attracts.</summary>
[BinSerializable("48222a59-c093-4905-9a12-1b23206dea27")]
public class CatchBaitItemInfo
{
    public bool ForceSpawn { get; set; }

    public long SpawnTimeUTC { get; set; }

    public long SpawnDataRef { get; set; }

    public bool IsProcessed { get; set; }
}
