using LibCore.Serialization;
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
