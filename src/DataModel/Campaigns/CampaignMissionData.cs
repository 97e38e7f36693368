using LibCore.Serialization;

namespace RuvAzor.Data;

public class CampaignMissionData : Record, IAbstractSerializable
{
    public long DataId { get; set; }

    public long CampaignRef { get; set; }

    public int? ArenaIndex { get; set; }

    public string MapPoint { get; set; } = "";

    public long LocalizationDataRef { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        CampaignRef = f.Int64(CampaignRef);
        ArenaIndex = f.Optional(ArenaIndex, static (s, x) => s.Int32(x));
        MapPoint = f.Text(MapPoint);
        LocalizationDataRef = f.Int64(LocalizationDataRef);
    }
}
