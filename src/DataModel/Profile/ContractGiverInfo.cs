/*
 * Identifies a contract giver by UID and map layer, with an expiry time in UTC ticks. It is a
 * Record, so its values pass through Fields, and ContractItemInfo may hold one.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("2439c4e7-3f0b-4e28-81e3-212d21a969d2")]
public class ContractGiverInfo : Record
{
    /// <summary>
    /// Starts with an empty UID and zero values, to be filled in afterwards.
    /// </summary>
    public ContractGiverInfo()
    {
    }

    public ContractGiverInfo(string uid, MapLayerType mapLayer, long dataExpirationTimeUtcTicks)
    {
        UID = uid;
        MapLayer = mapLayer;
        DataExpirationTimeUtcTicks = dataExpirationTimeUtcTicks;
    }

    public string UID { get; set; } = "";

    public MapLayerType MapLayer { get; set; }

    public long DataExpirationTimeUtcTicks { get; set; }

    public override string ToString() =>
        $"ContractGiverInfo UID={UID} MapLayer={MapLayer} DataExpirationTimeUtcTicks={DataExpirationTimeUtcTicks}";

    protected override void Fields(FieldStream f)
    {
        // Keep this order, as the calls pass values without field names.
        UID = f.Text(UID);
        MapLayer = f.Enum(MapLayer);
        DataExpirationTimeUtcTicks = f.Int64(DataExpirationTimeUtcTicks);
    }
}
