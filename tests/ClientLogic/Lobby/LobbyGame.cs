using ClientLogicTests.Lobby.Peer;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Lobby;

/// <summary>A player's device, and a lobby on a real socket.</summary>
internal static class LobbyGame
{
    public static Task<TestClient> StartAsync(
        TestGame game, RawLobby lobby, MemorySystemData? device = null, TestObserver? observer = null, RemoteServerConnection? connection = null)
    {
        device ??= new MemorySystemData();
        device.CanShowDuelists = false;
        return TestClient.StartAsync(
            game, device, connection ?? new RemoteServerConnection(), new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [lobby.Url] }, observer);
    }

    /// <summary>A device whose player has played without a lobby and has this much money.</summary>
    public static async Task<MemorySystemData> PlayAloneAsync(TestGame game, int coins, TutorialStep step = TutorialStep.Completed)
    {
        var device = new MemorySystemData();
        using var client = await TestClient.StartAsync(game, device);
        ServerProfile.S.Tutorial.TutorialStep = step;
        ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, coins);
        return device;
    }

    /// <summary>Another player has used the lobby from this device.</summary>
    public static async Task LeaveProfileAsync(TestGame game, RawLobby lobby, int coins, TutorialStep step = TutorialStep.Completed)
    {
        var device = await PlayAloneAsync(game, coins, step);
        using (await StartAsync(game, lobby, device))
            Assert.Equal("UpdateProfileReq", lobby.Names[^1]);
    }

    /// <summary>The player of this device has gone on from its profile on another computer, and comes back.</summary>
    public static async Task PlayElsewhereAsync(TestGame game, RawLobby lobby, MemorySystemData home, ResourceType gained, int amount)
    {
        var away = new MemorySystemData();
        home.Files.ForEach(x => away.Files[x.Key] = x.Value);
        game.Clock.Advance(TimeSpan.FromHours(1));
        using (var client = await StartAsync(game, lobby, away))
        {
            ServerProfile.S.ChangeResource(gained, amount);
            await client.Profile.ForceSaveProfileAsync();
        }

        game.Clock.Advance(TimeSpan.FromHours(1));
    }
}
