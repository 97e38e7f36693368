/*
 * Writes ranked players straight into a lobby's database, starts a lobby on it, and times a
 * leaderboard page before and after the season is made to end. FillAsync must have closed the
 * database before the process opens the same folder. For the second page, one caller keeps
 * uploading while the other asks, which shows how long others wait. Both callers share one HTTP
 * client, but each has its own session from LogInAsync.
 */
using System.Diagnostics;
using LibCore.Files;
using RuvAzor.Data;
using RuvAzor.Lobby;
using TestBed;

namespace Bench.Lobby;

/// <summary>How long a leaderboard with very many players takes for a page and for the end of a season, and how long others wait meanwhile.</summary>
internal static class RankingLoad
{
    public static async Task PrintAsync(int players)
    {
        string folder = Directory.CreateTempSubdirectory("ranking-").FullName;
        // The lobby reads its game data from these copies, so the settings written later change
        // nothing beside the program.
        foreach (string file in new[] { "remote-game-data.json", "lobby-game-data.json" })
            File.Copy(Path.Combine(AppContext.BaseDirectory, file), Path.Combine(folder, file));
        var profile = LobbyLoad.NewProfile();
        await FillAsync(folder, players, profile);

        using (var lobby = await LobbyProcess.StartAsync(folder, "--GameDataFolder", folder))
        {
            using var http = LobbyCaller.NewClient(lobby.Address);
            var (ranked, uploading) = (await LogInAsync(http, "ranked", profile), await LogInAsync(http, "uploading", profile));
            long start = Stopwatch.GetTimestamp();
            var page = await PageAsync(ranked);
            Console.WriteLine($"The first page of {page.PlayersCount} players took {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");

            // Written by the upload loop and read only after that loop has been awaited.
            double longest = 0;
            using var end = new CancellationTokenSource();
            var uploads = UploadAsync();
            // FillAsync dated the season ten minutes back. Taken as seconds, 600 is just that
            // long, so the season is over as soon as the lobby uses this setting.
            SafeFile.Write(Path.Combine(folder, "lobby-game-data.json"), """{ "Settings": { "GlobalLeaderboardResetPeriod": 600 } }"""u8);
            start = Stopwatch.GetTimestamp();
            page = await PageAsync(ranked);
            double took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // The loop looks at the token only between uploads, so the upload under way is
            // finished and still counts for the longest time.
            await end.CancelAsync();
            await uploads;
            // The page already belongs to the new season: when it shows iteration 2, season 1 has
            // ended.
            Console.WriteLine($"The end of season {page.CurrentIteration - 1} took {took:0} ms with the next page; an upload meanwhile took {longest:0} ms at most");

            async Task UploadAsync()
            {
                while (!end.IsCancellationRequested)
                {
                    long began = Stopwatch.GetTimestamp();
                    await uploading.AskAsync(new UpdateProfileReq { Profile = profile });
                    longest = Math.Max(longest, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
                }
            }
        }

        // Comes after the using block, so the lobby has been disposed before its folder is
        // deleted.
        Directory.Delete(folder, recursive: true);
    }

    private static async Task FillAsync(string folder, int players, ProfilePackedInfo profile)
    {
        await using var database = await Database.OpenAsync(new LobbySettings { DataFolder = folder });
        await using var link = await database.ConnectAsync();
        // A fixed seed gives the same ids and scores in each run, which keeps the timings
        // comparable.
        var random = new Random(1);
        // The stored rows carry only a nickname, which keeps a million of them small; the full
        // profile is for the two callers.
        byte[] small = Records.Write(new ProfilePackedInfo { Nickname = profile.Nickname });
        await link.TransactAsync(async () =>
        {
            await link.RunAsync($"insert into season (board, iteration, began) values (0, 1, {TimeProvider.System.GetUtcNow().AddMinutes(-10).UtcTicks})");
            for (int i = 0; i < players; i++)
            {
                long id = random.NextInt64();
                await link.RunAsync($"""
                    insert into player (id, device, seen, event_iteration, event_count, profile) values ({id}, {BitConverter.GetBytes(i)}, 0, 0, 0, {small})
                    """);
                // The first random number lies between 1 and 4999, so with 1,000,000 players about
                // 200 share each value, and the two numbers after it, 0 to 99, vary among them.
                await ScoreTable.SaveAsync(link, id, new Score(LeaderboardTypes.Global, 1, random.Next(1, 5000), random.Next(100), random.Next(100)), DateTime.UnixEpoch);
            }
        });
    }

    private static async Task<LobbyCaller> LogInAsync(HttpClient http, string device, ProfilePackedInfo profile)
    {
        var caller = new LobbyCaller(() => http);
        var answer = await caller.AskAsync(new CreateProfileReq { DeviceId = device, Profile = profile });
        // The session is known only from the answer, so it is set here, before the caller is used
        // for anything else.
        caller.Session = ((NewConnectionRes)answer.Result![0]).Session;
        return caller;
    }

    private static async Task<GlobalLeaderboardPackedInfo> PageAsync(LobbyCaller caller) =>
        ((GlobalLeaderboardDataRes)(await caller.AskAsync(new GlobalLeaderboardDataReq())).Result![0]).GlobalLeaderboardData!;
}
