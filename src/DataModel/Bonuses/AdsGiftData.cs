using LibCore.Serialization;

namespace RuvAzor.Data;

public class AdsGiftData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public Range Levels { get; set; }

    public MapLayerType? MapWorld { get; set; }

    public RewardDataList[] Slots { get; set; } = [];

    public string PrefabName { get; set; } = "";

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
