using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A mine shaft that works for the player, in whichever world it lies.</summary>
[BinSerializable("421727d1-bdd7-4350-bf52-c60131db5ad4")]
public class MapCapturedMineShaftState : Record
{
    public MapCapturedMineShaftState()
    {
    }

    public MapCapturedMineShaftState(string uid, long dataRef, MapLayerType mapLayer)
    {
        UID = uid;
        DataRef = dataRef;
        MapLayer = mapLayer;
    }

    public string UID { get; set; } = "";

    public long DataRef { get; set; }

    public MapLayerType MapLayer { get; set; }

    public MineShaftStates State { get; set; }

    public long ExpirationTimeUtc { get; set; }

    /// <summary>The start of the first period that has not been collected.</summary>
    public long NextMiningPeriodUtc { get; set; }

    public bool IsExpired(long now) => State == MineShaftStates.Active && ExpirationTimeUtc < now;

    /// <summary>How many periods can be collected; a period counts from its start.</summary>
    public int GetAvailableMiningPeriods(long now, MineShaftData data)
    {
        long until = Math.Min(now, ExpirationTimeUtc);
        if (State != MineShaftStates.Active || until < NextMiningPeriodUtc || data.MiningPeriodHours <= 0)
            return 0;
        return (int)(TimeSpan.FromTicks(until - NextMiningPeriodUtc).TotalSeconds / (data.MiningPeriodHours * 60 * 60)) + 1;
    }

    public int GetObtainedMiningPeriods(long now, MineShaftData data)
    {
        if (State != MineShaftStates.Active || data.MiningPeriodHours <= 0)
            return 0;
        return (int)Math.Max(0, ((NextMiningPeriodUtc - GetStart(data)) / DataTime.Hours(data.MiningPeriodHours).Ticks) - 1);
    }

    /// <summary>When the player captured it.</summary>
    public long GetStart(MineShaftData data) => ExpirationTimeUtc - DataTime.Hours(data.MiningTimeDurationHours).Ticks;

    public override string ToString() =>
        $"MapCapturedMineShaftInfo UID={UID} State={State} MapLayer={MapLayer} "
        + $"ExpirationTimeUtc={ExpirationTimeUtc} NextMiningPeriodUtc={NextMiningPeriodUtc}";

    protected override void Fields(FieldStream f)
    {
        UID = f.Text(UID);
        DataRef = f.Int64(DataRef);
        MapLayer = f.Enum(MapLayer);
        State = f.Enum(State);
        ExpirationTimeUtc = f.Int64(ExpirationTimeUtc);
        NextMiningPeriodUtc = f.Int64(NextMiningPeriodUtc);
    }
}
