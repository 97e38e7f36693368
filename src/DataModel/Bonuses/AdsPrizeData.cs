/*
 * Describes an advert prize by its levels, its waiting time in hours, its map layer and its
 * rewards. Fields stores them in a fixed order, which is the layout, as no names are passed.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A prize for an advert that comes back after some hours.</summary>
public class AdsPrizeData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public Range Levels { get; set; }

    public Range RandomTimePeriodHours { get; set; }

    public MapLayerType? MapWorld { get; set; }

    public RewardDataList? Rewards { get; set; }

    public override string ToString() => $"[#{DataId} Levels: {Levels}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        Levels = f.Range(Levels);
        RandomTimePeriodHours = f.Range(RandomTimePeriodHours);
        // The layer may be null; the lambda handles the enum itself when there is a value.
        MapWorld = f.Optional(MapWorld, static (s, x) => s.Enum(x));
        Rewards = f.Record(Rewards);
    }
}
