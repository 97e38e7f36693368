/*
 * Pairs a price list with its key. UpgradePriceList.FindPreset takes the prices from here and
 * treats a null list as empty.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Prices that many upgrades share.</summary>
public class UpgradePricePresetData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public UpgradePriceList? UpgradePrices { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        UpgradePrices = f.Record(UpgradePrices);
    }
}
