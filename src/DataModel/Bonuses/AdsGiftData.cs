using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A gift on the map whose slots open for adverts.</summary>
public class AdsGiftData : Record, IGameDataItem, IPrefabSettingsRef
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public Range Levels { get; set; }

    /// <summary>The one layer on which the gift appears; on any when missing.</summary>
    public MapLayerType? MapWorld { get; set; }

    public RewardDataList[] Slots { get; set; } = [];

    public string PrefabName { get; set; } = "";

    public override string ToString() => $"[#{DataId} Levels: {Levels}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        Levels = f.Range(Levels);
        MapWorld = f.Optional(MapWorld, static (s, x) => s.Enum(x));
        Slots = f.Array(Slots) ?? [];
        PrefabName = f.Text(PrefabName);
    }
}
