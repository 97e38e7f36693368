/*
 * Holds a campaign and its missions, which may be of different classes. Fields stores the campaign
 * with its missions inside it; CalculateValues then links each mission back to its campaign and
 * tidies its map point.
 */
using LibCore.Serialization;
using Newtonsoft.Json;
using RuvAzor.Data.Campaigns;

namespace RuvAzor.Data;

/// <summary>A chain of missions on a map of its own.</summary>
public class CampaignData : Record, IGameDataItem, ICalculatedValuesHolder, IPrefabSettingsRef
{
    [PrimaryKey]
    public long DataId { get; set; }

    public string PrefabName { get; set; } = "";

    public long LocalizationDataRef { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string MapPointsPrefab { get; set; } = "";

    public CampaignMissionData[] Missions { get; set; } = [];

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocAdditionalDescription { get; set; } = "";

    /// <summary>
    /// Needs DataId and Missions filled first, as it copies the one into the other. A second run
    /// gives the same result.
    /// </summary>
    public void CalculateValues(FullClientData data)
    {
        foreach (var mission in Missions)
        {
            mission.CampaignRef = DataId;
            // Trims the ends only, so that stray spaces in the data do not spoil a comparison of
            // point names.
            mission.MapPoint = mission.MapPoint.Trim();
        }
    }

    public override string ToString() => $"[#{DataId}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        PrefabName = f.Text(PrefabName);
        LocalizationDataRef = f.Int64(LocalizationDataRef);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MapPointsPrefab = f.Text(MapPointsPrefab);
        // AbstractArray suits missions of several classes, such as BattleMissionData; null becomes
        // empty, so CalculateValues can loop.
        Missions = f.AbstractArray(Missions) ?? [];
    }
}
