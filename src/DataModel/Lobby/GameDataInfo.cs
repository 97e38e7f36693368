using LibCore.Serialization;

namespace RuvAzor.Data;

public class GameDataInfo : Record
{
    public DateTime LastUpdateTime { get; set; }

    public SettingsInfo? Settings { get; set; }

    public VideoAdsLimitsInfo? VideoAdsLimits { get; set; }

    public Dictionary<long, GameEventInfo> GameEvents { get; set; } = [];

    public List<GameUpdateInfo> GameUpdates { get; set; } = [];

    public List<UpdateNoticeInfo> UpdateNotices { get; set; } = [];

    public List<BonusPackData> BonusPacks { get; set; } = [];

    public List<LeaderboardPlacesRangeRewardsInfo> GladiatorArenaRewards { get; set; } = [];

    public List<LeaderboardPlacesRangeRewardsInfo> DuelistsLeaderboardRewards { get; set; } = [];

    public List<LeaderboardPlacesRangeRewardsInfo> GlobalLeaderboardRewards { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        LastUpdateTime = f.DateTime(LastUpdateTime);
        Settings = f.Record(Settings);
        VideoAdsLimits = f.Record(VideoAdsLimits);
        GameEvents = f.Dictionary(GameEvents) ?? [];
        GameUpdates = f.List(GameUpdates) ?? [];
        UpdateNotices = f.List(UpdateNotices) ?? [];
        BonusPacks = f.List(BonusPacks) ?? [];
        GladiatorArenaRewards = f.List(GladiatorArenaRewards) ?? [];
        DuelistsLeaderboardRewards = f.List(DuelistsLeaderboardRewards) ?? [];
        GlobalLeaderboardRewards = f.List(GlobalLeaderboardRewards) ?? [];
    }
}
