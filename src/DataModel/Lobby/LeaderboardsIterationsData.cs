namespace RuvAzor.Data;

public class LeaderboardsIterationsData(
    int duelistsLeaderboardIteration, int gladiatorArenaLeaderboardIteration, int globalLeaderboardIteration)
{
    public int DuelistsLeaderboardIteration { get; } = duelistsLeaderboardIteration;

    public int GladiatorArenaLeaderboardIteration { get; } = gladiatorArenaLeaderboardIteration;

    public int GlobalLeaderboardIteration { get; } = globalLeaderboardIteration;
}
