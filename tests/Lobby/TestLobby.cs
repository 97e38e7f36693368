using System.Text;
using LibCore.Files;
using LibCore.Running;
using RuvAzor.Lobby;

namespace LobbyTests;

/// <summary>A lobby with a disk and a clock of its own. An unexpected error in its log fails the test.</summary>
internal sealed class TestLobby : IAsyncDisposable
{
    private readonly RecordingLog log = new();
    private readonly string folder = Directory.CreateTempSubdirectory("lobby-").FullName;
    private readonly string[] settings;
    private LobbyService? service;
    private int changes;

    private TestLobby(string[] settings)
    {
        this.settings = settings;
        File.Copy(Path.Combine(AppContext.BaseDirectory, "remote-game-data.json"), Path.Combine(folder, "remote-game-data.json"));
        SetGameData("{}");
    }

    public VirtualClock Clock { get; private set; } = new();

    public HttpClient Http { get; private set; } = new();

    public static async Task<TestLobby> StartAsync(params string[] settings)
    {
        var lobby = new TestLobby(settings);
        try
        {
            await lobby.StartAsync();
        }
        catch
        {
            Directory.Delete(lobby.folder, recursive: true);
            throw;
        }

        return lobby;
    }

    public static Task<TestLobby> StartAsync(bool onPostgres, params string[] settings) =>
        StartAsync(onPostgres ? ["--Database", Postgres.NewDatabase(), .. settings] : settings);

    /// <summary>Writes the service's settings anew and waits until it has said what it thinks of them.</summary>
    public async Task ChangeSettingsAsync(string json)
    {
        var seen = log.NextAsync("The settings ");
        SafeFile.Write(Path.Combine(folder, "appsettings.json"), Encoding.UTF8.GetBytes(json));
        await seen;
    }

    /// <summary>Puts a text in the place of the lobby's own game data.</summary>
    public void SetGameData(string json)
    {
        string file = Path.Combine(folder, "lobby-game-data.json");
        SafeFile.Write(file, Encoding.UTF8.GetBytes(json));
        // As if a file from before had been put there; and two changes in a fast test may fall into one moment of the disk's clock.
        File.SetLastWriteTimeUtc(file, new DateTime(2020, 1, 1, 0, 0, 59 - changes++, DateTimeKind.Utc));
    }

    /// <summary>With another clock, if one is given.</summary>
    public async Task RestartAsync(VirtualClock? clock = null)
    {
        await service!.DisposeAsync();
        Clock = clock ?? Clock;
        await StartAsync();
    }

    public void ExpectError(string text) => Assert.True(log.Forget(text), $"There is no error with '{text}' in the log");

    public async ValueTask DisposeAsync()
    {
        await service!.DisposeAsync();
        Http.Dispose();
        Directory.Delete(folder, recursive: true);
        Assert.Empty(log.Errors);
    }

    private async Task StartAsync()
    {
        service = await LobbyService.StartAsync(
            ["--Urls", "http://127.0.0.1:0", "--contentRoot", folder, "--DataFolder", folder, "--GameDataFolder", folder, .. settings], Clock, log);
        Http = LobbyCaller.NewClient(service.Address);
    }
}
