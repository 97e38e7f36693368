using LibCore.Json;
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data.Campaigns;

[JsonConverter(typeof(JsonDynamicConverter<CampaignMissionData, CampaignMissionResolver>))]
public abstract class CampaignMissionData : Record, IAbstractSerializable
{
    public long DataId { get; set; }

    public long CampaignRef { get; set; }

    /// <summary>The arena of the mission's battle; a missing one leaves the choice to the battle.</summary>
    public int? ArenaIndex { get; set; }

    public string MapPoint { get; set; } = "";

    public long LocalizationDataRef { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    /// <summary>The class of a mission by the short name that authored missions give.</summary>
    public static string GetClassName(string typeName) => $"RuvAzor.Data.Campaigns.{typeName}MissionData";

    public MissionDesc ToDesc() => new(CampaignRef, DataId);

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        CampaignRef = f.Int64(CampaignRef);
        ArenaIndex = f.Optional(ArenaIndex, static (s, x) => s.Int32(x));
        MapPoint = f.Text(MapPoint);
        LocalizationDataRef = f.Int64(LocalizationDataRef);
    }
}
