using LibCore.Serialization;

namespace RuvAzor.Data;

public class CampaignData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public string PrefabName { get; set; } = "";

    public long LocalizationDataRef { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string MapPointsPrefab { get; set; } = "";

    public CampaignMissionData[] Missions { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        PrefabName = f.Text(PrefabName);
        LocalizationDataRef = f.Int64(LocalizationDataRef);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MapPointsPrefab = f.Text(MapPointsPrefab);
        Missions = f.AbstractArray(Missions) ?? [];
    }
}
