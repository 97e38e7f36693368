using LibCore.Compression;
using RuvAzor.Data;

namespace LobbyTests;

public class GameDataTests
{
    [Fact]
    public async Task A_login_brings_what_has_changed()
    {
        await using var lobby = await TestLobby.StartAsync();
        var player = await TestPlayer.JoinAsync(lobby, "one");
        var data = (await AskAsync(default))!;
        Assert.True(data.IsValid());
        Assert.NotEmpty(data.BonusPacks);
        Assert.Null(await AskAsync(data.LastUpdateTime));

        lobby.SetGameData("""{ "Settings": { "ExorcismGlobalEventGoal": 12 }, "BonusPacks": [] }""");
        var changed = (await AskAsync(data.LastUpdateTime))!;
        Assert.Equal((12, 0, data.GameEvents.Count), (changed.Settings.ExorcismGlobalEventGoal, changed.BonusPacks.Count, changed.GameEvents.Count));

        // A slip changes nothing, and whoever made it reads where.
        foreach (var (json, complaint) in new[]
        {
            ("""{ "Settings": { "ExorcismGlobalEventGaol": 13 } }""", "Settings.ExorcismGlobalEventGaol"),
            ("""{ "Settings": { "GlobalLeaderboardResetPeriod": 30 } }""", "lobby-game-data.json: Settings.GlobalLeaderboardResetPeriod must be 600 at least, not 30"),
            ("""{ "GlobalLeaderboardRewards": [{ "MaxPlace": 1 },, { "MaxPlace": 3 }] }""", "GlobalLeaderboardRewards[1]"),
            ("""{ "GlobalLeaderboardRewards": [{ "MaxPlace": 1, "RewardsList": [{ "Amount": -5 }] }] }""", "amounts from 1 on"),
            ("""{ "GlobalLeaderboardRewards": [{ "MaxPlace": 1, "RewardsList": [{ "Amount": 5 }] }] }""", "needs a RewardType"),
            ("""{ "BonusPacks": [{ "Type": "BonusPak" }] }""", "lobby-game-data.json: Unknown"),
            ("""{ "BonusPacks": [{ "Type": "BonusPack", "DataId": 7, "Category": "BonusPacks" }] }""", "pack 7 in BonusPacks needs a Price"),
            ("""{ "BonusPacks": [{ "Type": "BonusPack", "DataId": 7, "PrefabName": "A", "Price": {}, "Items": [{ "Amount": 1 }] }] }""", "lobby-game-data.json: value '0'"),
            ("""{ "Settings": {}, "Settings": {} }""", "already exists"),
        })
        {
            lobby.SetGameData(json);
            Assert.Null(await AskAsync(changed.LastUpdateTime));
            lobby.ExpectError(complaint);
        }

        // The same data is the same everywhere and at any time.
        lobby.SetGameData("{ } // as at first");
        Assert.Null(await AskAsync(data.LastUpdateTime));

        async Task<GameDataInfo?> AskAsync(DateTime known)
        {
            var answer = await player.AskAsync<NewConnectionRes>(new NewConnectionReq { DeviceId = "one", LastGameDataUpdateTime = known });
            if (answer.CompressedUpdatedGameData == null)
                return null;
            var info = new GameDataInfo();
            info.Read(new BinaryReader(new MemoryStream(new LZF().DecompressBytes(answer.CompressedUpdatedGameData))));
            return info;
        }
    }
}
