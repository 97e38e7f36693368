using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>What one leaderboard has of its own: settings, scores and records.</summary>
internal abstract class Board
{
    public abstract LeaderboardTypes Type { get; }

    /// <summary>The member of the profile's base part that tells which season its score belongs to.</summary>
    public abstract string IterationMember { get; }

    public abstract Times TimesOf(SettingsInfo settings);

    public abstract List<LeaderboardPlacesRangeRewardsInfo> RewardsOf(GameDataInfo data);

    public abstract Score ScoreOf(ProfilePackedInfo profile, int iteration);

    /// <summary>Fills in what only the lobby knows.</summary>
    public abstract void Complete(ProfilePackedInfo profile, int iteration, byte[]? prize);

    public abstract (BaseLeaderboardPackedInfo Info, NetOperationResult Answer) NewPage(List<Page.Row> rows);

    public abstract NetOperationResult NewDetails(LeaderboardPlayerEntityDetailsData? details);

    /// <summary>How long the list is and how many seconds lie between its changes; <see cref="Delta"/> spreads those who ask.</summary>
    internal sealed record Times(int Places, int Update, int Delta, int Reset);
}
