using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>What a bait will bring.</summary>
public struct SCatchBaitItemInfo
{
    public long tSpawn;

    public long dataRef;

    public bool processed;

    public bool force;

    public static SCatchBaitItemInfo FromClientInfo(CatchBaitItemInfo x) => new()
    {
        tSpawn = x.SpawnTimeUTC,
        dataRef = x.SpawnDataRef,
        processed = x.IsProcessed,
        force = x.ForceSpawn,
    };

    public readonly CatchBaitItemInfo ToClientInfo() => new()
    {
        SpawnTimeUTC = tSpawn,
        SpawnDataRef = dataRef,
        IsProcessed = processed,
        ForceSpawn = force,
    };
}
