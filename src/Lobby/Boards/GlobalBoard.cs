using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>By arena rating.</summary>
internal sealed class GlobalBoard : Board
{
    public override LeaderboardTypes Type => LeaderboardTypes.Global;

    public override string IterationMember => nameof(ProfileBase.GlobalLeaderboardIteration);

    public override Times TimesOf(SettingsInfo settings) => new(
        settings.GlobalLeaderboardPlacesLimit, settings.GlobalLeaderboardUpdatePeriod, settings.GlobalLeaderboardUpdateTimeDelta,
        settings.GlobalLeaderboardResetPeriod);

    public override List<LeaderboardPlacesRangeRewardsInfo> RewardsOf(GameDataInfo data) => data.GlobalLeaderboardRewards;

    public override Score ScoreOf(ProfilePackedInfo profile, int iteration) =>
        new(Type, iteration, profile.Rating, profile.VictoriesCount, profile.DefeatsCount);

    public override void Complete(ProfilePackedInfo profile, int iteration, byte[]? prize) =>
        (profile.GlobalLeaderboardIteration, profile.GlobalLeaderboardRewardData) = (iteration, prize);

    public override (BaseLeaderboardPackedInfo Info, NetOperationResult Answer) NewPage(List<Page.Row> rows)
    {
        var info = new GlobalLeaderboardPackedInfo { TopPlayersDataList = rows.ConvertAll(NewRow) };
        return (info, new GlobalLeaderboardDataRes { GlobalLeaderboardData = info });
    }

    public override NetOperationResult NewDetails(LeaderboardPlayerEntityDetailsData? details) =>
        new GlobalLeaderboardPlayerDetailsRes { Data = details };

    private GlobalLeaderboardPlayerEntityData NewRow(Page.Row row) => new()
    {
        Id = row.Player,
        Last_Ranked_Data_Modification_Utc = row.Changed,
        Nickname = row.Nickname,
        Rating = row.Points,
        Win_Rating = new Score(Type, 0, row.Points, row.Victories, row.Defeats).WinRating,
        Victories_Count = row.Victories,
        Defeats_Count = row.Defeats,
    };
}
