using OrvikClient.Data;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>What each leaderboard counts, and how it is called.</summary>
public static class LeaderboardTypesExtensions
{
    public static LocKey GetTitle(this LeaderboardTypes type) => type switch
    {
        LeaderboardTypes.Global => LocKeys.leaderboardsGlobalTitle,
        LeaderboardTypes.Duelists => LocKeys.leaderboardsDuelistsTitle,
        LeaderboardTypes.GladiatorArena => LocKeys.leaderboardsGladiatorArenaTitle,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Unknown leaderboard type"),
    };

    public static string GetScoreIcon(this LeaderboardTypes type) => GlobalSettings.S.LoadParameters(type switch
    {
        LeaderboardTypes.Global => ResourceType.Rating,
        LeaderboardTypes.Duelists => ResourceType.DuelistPoints,
        LeaderboardTypes.GladiatorArena => ResourceType.GladiatorPoints,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Unknown leaderboard type"),
    })?.defaultIcon ?? "";

    /// <summary>What the places bring at the season's end, from the first one on.</summary>
    public static List<LeaderboardPlacesRangeRewardsInfo> GetRewards(this LeaderboardTypes type, GameDataInfo data) => type switch
    {
        LeaderboardTypes.Global => data.GlobalLeaderboardRewards,
        LeaderboardTypes.Duelists => data.DuelistsLeaderboardRewards,
        LeaderboardTypes.GladiatorArena => data.GladiatorArenaRewards,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Unknown leaderboard type"),
    };
}
