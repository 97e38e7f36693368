using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Leaderboards;

/// <summary>Makes a <see cref="ScriptedLobby"/> have a page of one leaderboard.</summary>
internal static class LeaderboardLobby
{
    public const long PlayerId = 77;

    /// <summary>The player has done his first steps and has this score everywhere.</summary>
    public static void Play(int score, int wins)
    {
        BeKnownAs(PlayerId);
        ServerProfile.S.Tutorial.TutorialStep = ClientProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        foreach (var progress in new[] { ServerProfile.S.Progress, ClientProfile.S.Progress })
        {
            progress.ArenaWins = progress.DuelWins = wins;
            foreach (var resource in new[] { ResourceType.Rating, ResourceType.DuelistPoints, ResourceType.GladiatorPoints })
                progress.ChangeResource(resource, score - progress.GetResource(resource));
        }
    }

    public static void BeKnownAs(long player)
    {
        ServerProfile.SetRemoterServerPlayerId(player);
        ClientProfile.S.ServerPlayerId = player;
    }

    public static Func<NetOperationRequest, Task<NetOperationResult[]>> Answer(BaseLeaderboardPackedInfo page) => request => Task.FromResult<NetOperationResult[]>(request switch
    {
        GlobalLeaderboardDataReq => [new GlobalLeaderboardDataRes { GlobalLeaderboardData = page as GlobalLeaderboardPackedInfo }],
        DuelistsLeaderboardDataReq => [new DuelistsLeaderboardDataRes { DuelistsLeaderboardData = page as DuelistsLeaderboardPackedInfo }],
        GladiatorArenaLeaderboardDataReq => [new GladiatorArenaLeaderboardDataRes { GladiatorArenaLeaderboardData = page as GladiatorArenaLeaderboardPackedInfo }],
        GlobalLeaderboardPlayerDetailsReq details => [new GlobalLeaderboardPlayerDetailsRes { Data = new() { Level = (int)details.PlayerPlace } }],
        DuelistDataReq => [new DuelistDataRes()],
        _ => [],
    });

    /// <param name="type">The leaderboard.</param>
    /// <param name="players">How many there are.</param>
    /// <param name="limit">How many the list may hold.</param>
    /// <param name="scores">The best ones; "x" is the player himself, as the lobby knew him.</param>
    public static BaseLeaderboardPackedInfo MakePage(LeaderboardTypes type, int players, int limit, string scores)
    {
        var rows = scores.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((x, i) => x == "x" ? (Id: PlayerId, Score: 1) : (i + 1, int.Parse(x, null))).ToList();
        BaseLeaderboardPackedInfo page = type switch
        {
            LeaderboardTypes.Global => new GlobalLeaderboardPackedInfo { TopPlayersDataList = rows.ConvertAll(x => new GlobalLeaderboardPlayerEntityData { Id = x.Id, Rating = x.Score }) },
            LeaderboardTypes.Duelists => new DuelistsLeaderboardPackedInfo { TopPlayersDataList = rows.ConvertAll(x => new DuelistsLeaderboardPlayerEntityData { Id = x.Id, Duelist_Points = x.Score }) },
            _ => new GladiatorArenaLeaderboardPackedInfo { TopPlayersDataList = rows.ConvertAll(x => new GladiatorArenaLeaderboardPlayerEntityData { Id = x.Id, Gladiator_Points = x.Score }) },
        };
        (page.PlayersCount, page.PlacesLimit) = (players, limit);
        return page;
    }
}
