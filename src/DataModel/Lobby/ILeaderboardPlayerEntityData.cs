using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A player in a leaderboard's list.</summary>
public interface ILeaderboardPlayerEntityData : IFastSerializable
{
    long Id { get; set; }

    /// <summary>Encrypted.</summary>
    byte[]? Nickname { get; set; }

    int GetScore();

    /// <summary>What decides between two players, the first value first; the larger one is ahead.</summary>
    (int Score, float WinRating, int Battles, long Changed) GetRank();
}
