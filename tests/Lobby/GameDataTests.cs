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

        lobby.SetGameData("""{ "Settings": { "ExorcismGlobalEventGaol": 13 } }""");
        Assert.Null(await AskAsync(changed.LastUpdateTime));
        lobby.ExpectError("ExorcismGlobalEventGaol");
        lobby.SetGameData("""{ "Settings": { "GlobalLeaderboardResetPeriod": 0 } }""");
        Assert.Null(await AskAsync(changed.LastUpdateTime));
        lobby.ExpectError("ResetPeriod");
        lobby.SetGameData("""{ "GlobalLeaderboardRewards": [{ "MaxPlace": 1 },, { "MaxPlace": 3 }] }""");
        Assert.Null(await AskAsync(changed.LastUpdateTime));
        lobby.ExpectError("is missing in a list");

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
