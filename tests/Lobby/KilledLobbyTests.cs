using System.Globalization;
using LibCore.Files;
using RuvAzor.Data;

namespace LobbyTests;

public sealed class KilledLobbyTests : IDisposable
{
    private const int Players = 40;

    private readonly string folder = Directory.CreateTempSubdirectory("killed-").FullName;

    /// <summary>A few hundred are worth a try when anything about the store has changed.</summary>
    private static int Kills => int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "3", CultureInfo.InvariantCulture);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Each upload adds one to the player's part in the common event, so that the total must be the sum of what the profiles say.</summary>
    [Fact]
    public async Task What_a_killed_lobby_has_acknowledged_is_there_afterwards()
    {
        var random = new Random(1);
        File.Copy(Path.Combine(AppContext.BaseDirectory, "remote-game-data.json"), Path.Combine(folder, "remote-game-data.json"));
        SafeFile.Write(Path.Combine(folder, "lobby-game-data.json"), """{ "Settings": { "ExorcismGlobalEventIteration": 1 } }"""u8);
        HttpClient http = new();
        var players = Enumerable.Range(0, Players).Select(x => new TestPlayer(() => http, TimeProvider.System, $"{x}")).ToArray();
        int[] safe = new int[Players];
        for (int kill = 0; kill <= Kills; kill++)
        {
            using var lobby = await LobbyProcess.StartAsync(folder, "--GameDataFolder", folder, "--EventPointsPerHour", "100000000");
            http.Dispose();
            http = LobbyCaller.NewClient(lobby.Address);
            int[] found = await Task.WhenAll(players.Select(async x => (await x.LogInAsync()).Profile!.ExorcismGlobalEventCounter));
            Assert.All(found.Zip(safe), x => Assert.InRange(x.First, x.Second, x.Second + 1));
            var total = (await players[0].AskAsync<ExorcsimGlobalEventInfoRes>(new ExorcsimGlobalEventInfoReq())).Data!;
            Assert.Equal(found.Sum(), total.Progress);

            int left = random.Next(1, 2000);
            await Task.WhenAll(players.Select(async (player, i) =>
            {
                safe[i] = found[i];
                try
                {
                    while (true)
                    {
                        await player.UploadAsync(x => (x.ExorcismGlobalEventIteration, x.ExorcismGlobalEventCounter) = (1, safe[i] + 1));
                        safe[i]++;
                        if (Interlocked.Decrement(ref left) == 0)
                            lobby.Kill();
                    }
                }
                catch (HttpRequestException)
                {
                    // It is dead.
                }
            }));
        }

        http.Dispose();
        Assert.True(safe.Sum() > 0);
    }
}
