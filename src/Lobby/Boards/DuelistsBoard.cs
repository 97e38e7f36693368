using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>By points from duels.</summary>
internal sealed class DuelistsBoard : Board
{
    public override LeaderboardTypes Type => LeaderboardTypes.Duelists;

    public override string IterationMember => nameof(ProfileBase.DuelistsLeaderboardIteration);

    public override Times TimesOf(SettingsInfo settings) => new(
        settings.DuelistsLeaderboardPlacesLimit, settings.DuelistsLeaderboardUpdatePeriod, settings.DuelistsLeaderboardUpdateTimeDelta,
        settings.DuelistsLeaderboardResetPeriod);

    public override List<LeaderboardPlacesRangeRewardsInfo> RewardsOf(GameDataInfo data) => data.DuelistsLeaderboardRewards;

    public override Score ScoreOf(ProfilePackedInfo profile, int iteration) =>
        new(Type, iteration, profile.DuelistPoints, profile.DuelVictoriesCount, profile.DuelDefeatsCount);

    public override void Complete(ProfilePackedInfo profile, int iteration, byte[]? prize) =>
        (profile.DuelIteration, profile.DuelistsLeaderboardRewardData) = (iteration, prize);

    public override (BaseLeaderboardPackedInfo Info, NetOperationResult Answer) NewPage(List<Page.Row> rows)
    {
        var info = new DuelistsLeaderboardPackedInfo { TopPlayersDataList = rows.ConvertAll(NewRow) };
        return (info, new DuelistsLeaderboardDataRes { DuelistsLeaderboardData = info });
    }

    public override NetOperationResult NewDetails(LeaderboardPlayerEntityDetailsData? details) =>
        new DuelistsLeaderboardPlayerDetailsRes { Data = details };

    private static DuelistsLeaderboardPlayerEntityData NewRow(Page.Row row) => new()
    {
        Id = row.Player,
        Last_Duelist_Data_Modification_Utc = row.Changed,
        Nickname = row.Nickname,
        Duelist_Points = row.Points,
        Duel_Victories_Count = row.Victories,
        Duel_Defeats_Count = row.Defeats,
    };
}
