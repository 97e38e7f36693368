using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>What ranks a player, the first value first. Without points he isn't ranked.</summary>
internal sealed record Score(LeaderboardTypes Board, int Iteration, int Points, int Victories = 0, int Defeats = 0)
{
    public int Games => Victories + Defeats;

    /// <summary>The share of victories. Among duelists it doesn't count.</summary>
    public float WinRating => Board == LeaderboardTypes.Duelists || Games < 1 ? 0 : (float)Victories / Games;
}
