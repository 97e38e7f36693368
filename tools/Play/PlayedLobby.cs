using LibCore.Running;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Lobby;

namespace Play;

/// <summary>The lobby of a script: the real one, by the game's clock and with a disk of its own. It can go and come back.</summary>
internal sealed class PlayedLobby(TimeProvider clock) : IDisposable
{
    private const int LeastLevel = 5;

    private readonly string folder = Directory.CreateTempSubdirectory("lobby-").FullName;
    private LobbyService? service;

    public string Address { get; private set; } = "http://127.0.0.1:0";

    public async Task StartAsync()
    {
        if (service != null)
            return;

        // Its limits count real seconds, in which a script lives through hours.
        string[] settings =
        [
            "--Urls", Address, "--contentRoot", folder, "--DataFolder", folder, "--Logging:LogLevel:Default", "Warning", "--RequestsPerSession", "1000000",
        ];
        service = await MainThread.Current.RunAside(() => LobbyService.StartAsync(settings, clock).GetAwaiter().GetResult());
        Address = service.Address;
    }

    public async Task StopAsync()
    {
        if (service is not { } running)
            return;
        service = null;
        await MainThread.Current.RunAside(() => running.DisposeAsync().AsTask().GetAwaiter().GetResult());
    }

    /// <summary>Somebody else plays here too, about as strong as the player. The first one has the highest scores.</summary>
    public async Task AddPlayerAsync(string name, int place)
    {
        long[] characters = [.. StaticData.S.Characters.Keys.Order()];
        var profile = Server.S.ServerConnection.TrySaveProfile(force: true, out _, out _, out _)!;
        profile.Nickname = DataProtection.Encrypt(name);
        profile.Level = Math.Max(profile.Level, LeastLevel);
        profile.CharacterDataId = characters[place % characters.Length];
        profile.WasTutorialCompleted = true;
        profile.Rating = profile.DuelistPoints = profile.GladiatorPoints = Math.Max(1, 100 - 10 * place);
        profile.VictoriesCount = profile.DuelVictoriesCount = profile.GladiatorArenaVictoriesCount = 1;
        var connection = new HttpConnection("Lobby");
        connection.Connect(Address + "/lobby");
        await connection.SendAsync<NewConnectionRes>(null, new CreateProfileReq { DeviceId = name, Profile = profile }, CancellationToken.None);
    }

    public void Dispose()
    {
        service?.DisposeAsync().AsTask().GetAwaiter().GetResult();
        Directory.Delete(folder, recursive: true);
    }
}
