using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>By points from the gladiator arena. How many battles it took doesn't matter.</summary>
internal sealed class GladiatorArenaBoard : Board
{
    public override LeaderboardTypes Type => LeaderboardTypes.GladiatorArena;

    public override string IterationMember => nameof(ProfileBase.GladiatorArenaIteration);

    public override Times TimesOf(SettingsInfo settings) => new(
        settings.GladiatorArenaLeaderboardPlacesLimit, settings.GladiatorArenaLeaderboardUpdatePeriod,
        settings.GladiatorArenaLeaderboardUpdateTimeDelta, settings.GladiatorArenaLeaderboardResetPeriod);

    public override List<LeaderboardPlacesRangeRewardsInfo> RewardsOf(GameDataInfo data) => data.GladiatorArenaRewards;

    public override Score ScoreOf(ProfilePackedInfo profile, int iteration) => new(Type, iteration, profile.GladiatorPoints);

    public override void Complete(ProfilePackedInfo profile, int iteration, byte[]? prize) =>
        (profile.GladiatorArenaIteration, profile.GladiatorArenaRewardData) = (iteration, prize);

    public override (BaseLeaderboardPackedInfo Info, NetOperationResult Answer) NewPage(List<Page.Row> rows)
    {
        var info = new GladiatorArenaLeaderboardPackedInfo { TopPlayersDataList = rows.ConvertAll(NewRow) };
        return (info, new GladiatorArenaLeaderboardDataRes { GladiatorArenaLeaderboardData = info });
    }

    public override NetOperationResult NewDetails(LeaderboardPlayerEntityDetailsData? details) =>
        new GladiatorArenaLeaderboardPlayerDetailsRes { Data = details };

    private static GladiatorArenaLeaderboardPlayerEntityData NewRow(Page.Row row) => new()
    {
        Id = row.Player,
        Last_Gladiator_Arena_Data_Modification_Utc = row.Changed,
        Nickname = row.Nickname,
        Gladiator_Points = row.Points,
    };
}
