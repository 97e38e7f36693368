using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>When a leaderboard changes, and how long it is.</summary>
public abstract class BaseLeaderboardPackedInfo : Record
{
    public DateTime NextLeaderboardDataUpdateTime { get; set; }

    public DateTime LeaderboardResetTime { get; set; }

    public int CurrentIteration { get; set; }

    public int PlayersCount { get; set; }

    public int PlacesLimit { get; set; }

    /// <summary>What the player has won in the last iteration; missing or empty when there is nothing.</summary>
    public byte[]? RewardDataUpdate { get; set; }

    /// <summary>The first one first.</summary>
    public abstract IEnumerable<ILeaderboardPlayerEntityData> GetTopPlayers();

    protected override void Fields(FieldStream f)
    {
        NextLeaderboardDataUpdateTime = f.DateTime(NextLeaderboardDataUpdateTime);
        LeaderboardResetTime = f.DateTime(LeaderboardResetTime);
        CurrentIteration = f.Int32(CurrentIteration);
        PlayersCount = f.Int32(PlayersCount);
        PlacesLimit = f.Int32(PlacesLimit);
        RewardDataUpdate = f.Bytes(RewardDataUpdate);
    }
}
