using LibCore.Json;
using LibCore.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RuvAzor.Data.Shop;

namespace RuvAzor.Data;

/// <summary>The game data that the lobby controls. Until it has sent any, the defaults hold.</summary>
[BinSerializable("327b8ab7-a271-4fcb-9716-d9679c68efd2")]
public class GameDataInfo : Record
{
    public DateTime LastUpdateTime { get; set; }

    public SettingsInfo Settings { get; set; } = new();

    public VideoAdsLimitsInfo VideoAdsLimits { get; set; } = new();

    public Dictionary<long, GameEventInfo> GameEvents { get; set; } = [];

    public List<GameUpdateInfo> GameUpdates { get; set; } = [];

    public List<UpdateNoticeInfo> UpdateNotices { get; set; } = [];

    public List<BonusPackData> BonusPacks { get; set; } = [];

    public List<LeaderboardPlacesRangeRewardsInfo> GladiatorArenaRewards { get; set; } = [];

    public List<LeaderboardPlacesRangeRewardsInfo> DuelistsLeaderboardRewards { get; set; } = [];

    public List<LeaderboardPlacesRangeRewardsInfo> GlobalLeaderboardRewards { get; set; } = [];

    /// <summary>Reads authored data: what a later text says comes before what an earlier one does. Lists are taken whole.</summary>
    /// <exception cref="JsonException">A slip, and its place.</exception>
    public static GameDataInfo FromJson(params string[] layers)
    {
        var merged = new JObject();
        foreach (string layer in layers)
        {
            JsonGaps.Refuse(layer);

            // A time may be given in any zone; players in all of them read it.
            using var reader = new JsonTextReader(new StringReader(layer)) { DateTimeZoneHandling = DateTimeZoneHandling.Utc };
            var json = JObject.Load(reader, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
            merged.Merge(json, new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
        }

        // A misspelt member would silently do nothing, and a list would go on behind its defaults.
        return merged.ToObject<GameDataInfo>(JsonSerializer.Create(new()
        {
            MissingMemberHandling = MissingMemberHandling.Error,
            ObjectCreationHandling = ObjectCreationHandling.Replace,
        }))!;
    }

    /// <summary>True when the data came from the lobby.</summary>
    public bool IsValid() => LastUpdateTime != DateTime.MinValue;

    protected override void Fields(FieldStream f)
    {
        LastUpdateTime = f.DateTime(LastUpdateTime);
        Settings = f.Record(Settings) ?? new SettingsInfo();
        VideoAdsLimits = f.Record(VideoAdsLimits) ?? new VideoAdsLimitsInfo();
        GameEvents = f.Dictionary(GameEvents) ?? [];
        GameUpdates = f.List(GameUpdates) ?? [];
        UpdateNotices = f.List(UpdateNotices) ?? [];
        BonusPacks = f.List(BonusPacks) ?? [];
        GladiatorArenaRewards = f.List(GladiatorArenaRewards) ?? [];
        DuelistsLeaderboardRewards = f.List(DuelistsLeaderboardRewards) ?? [];
        GlobalLeaderboardRewards = f.List(GlobalLeaderboardRewards) ?? [];
    }
}
