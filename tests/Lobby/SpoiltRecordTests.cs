using RuvAzor.Data;
using RuvAzor.Lobby;

namespace LobbyTests;

public class SpoiltRecordTests
{
    /// <summary>A disk may spoil a record. The others go on, and the player's game still has what was in it.</summary>
    [Fact]
    public async Task One_bad_profile_stops_nobody()
    {
        string postgres = Postgres.NewDatabase();
        await using var lobby = await TestLobby.StartAsync("--Database", postgres);
        var player = await TestPlayer.JoinAsync(lobby, "one", x => x.Rating = 5);
        var spoilt = await TestPlayer.JoinAsync(lobby, "two", x => x.Rating = 6);
        await using (var database = await Database.OpenAsync(new() { Database = postgres }))
        {
            await using var link = await database.ConnectAsync();
            Assert.Equal(1, await link.RunAsync($"update player set profile = '1' where id = {spoilt.Id}"));
        }

        var page = (await player.AskAsync<GlobalLeaderboardDataRes>(new GlobalLeaderboardDataReq())).GlobalLeaderboardData!;
        Assert.Equal([6, 5], page.TopPlayersDataList!.Select(x => x.Rating));
        Assert.Null((await player.AskAsync<GlobalLeaderboardPlayerDetailsRes>(new GlobalLeaderboardPlayerDetailsReq { PlayerPlace = 1 })).Data);
        Assert.Null((await player.AskAsync<ArenaMatchmakingDataRes>(new ArenaMatchmakingDataReq())).BattleData);

        long id = spoilt.Id;
        Assert.Equal((id, 6), ((await spoilt.LogInAsync()).Profile!.Id, spoilt.Profile.Rating));
        Assert.Equal(6, (await spoilt.LogInAsync()).Profile!.Rating);
        lobby.ExpectError($"The profile of player {id} can't be read");
    }
}
