/*
 * Puts many simulated players on a lobby and reports whether every acknowledged upload survived.
 * With addresses given, the players use those lobbies and nothing is restarted from here. Without
 * them a LobbyProcess runs on a temporary folder, is disposed while the crowd still plays, and is
 * started again on the same folder and address. PlayAsync drives the crowd and runs a callback
 * before it stops them, which is where the restart happens. IsEverythingSafeAsync then questions
 * the players, and its answer becomes the exit code.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using RuvAzor.Data;
using TestBed;

namespace Bench.Lobby;

/// <summary>
/// Lets many players live in lobbies: in those that are named, some of which may be killed meanwhile, or in one that is started for them, killed
/// and started again. In the end everything that was acknowledged must still be there.
/// </summary>
internal static class LobbyLoad
{
    /// <summary>
    /// Bounds the wait after a restart: when it has passed, the run goes on and prints how many are
    /// back.
    /// </summary>
    private static readonly TimeSpan LongestReturn = TimeSpan.FromMinutes(2);

    /// <summary>Returns the process's exit code: 1 when something was lost.</summary>
    public static async Task<int> PrintAsync(int players, int minutes, string[] addresses)
    {
        var profile = NewProfile();
        Console.WriteLine($"{players} players for {minutes} minutes; a profile has {(profile.ClientData!.Length + profile.TeamData!.Length) / 1024.0:0.0} KB");
        if (addresses.Length > 0)
        {
            LoadPlayer[] guests = NewCrowd(players, profile, addresses);
            await PlayAsync(guests, minutes, () => Task.CompletedTask);
            return await IsEverythingSafeAsync(guests) ? 0 : 1;
        }

        string folder = Directory.CreateTempSubdirectory("load-").FullName;
        var lobby = await LobbyProcess.StartAsync(folder);
        var crowd = NewCrowd(players, profile, [lobby.Address]);
        // The callback assigns the captured variable, so the Dispose after the check ends the
        // second process, not the first.
        await PlayAsync(crowd, minutes, async () =>
        {
            // Processor time divided by the seconds of play gives the processors busy on average:
            // 240 s in a run of 2 minutes prints 2.0.
            Console.WriteLine($"Processors busy {lobby.ProcessorTime.TotalSeconds / (minutes * 60):0.0}, memory {lobby.Memory / 1048576} MB, files {string.Join(", ", new DirectoryInfo(folder).GetFiles().Select(x => $"{x.Name} {x.Length / 1048576} MB"))}");
            // The players were given this address and keep using it, so the new process has to
            // listen on the same one.
            string address = lobby.Address;
            lobby.Dispose();
            long start = Stopwatch.GetTimestamp();
            lobby = await LobbyProcess.StartAsync(folder, "--Urls", address);
            await WaitForAllAsync(crowd, start);
        });
        bool isSafe = await IsEverythingSafeAsync(crowd);
        // The check above still needs a running lobby, and the folder can only go once the process
        // no longer uses it.
        lobby.Dispose();
        Directory.Delete(folder, recursive: true);
        return isSafe ? 0 : 1;
    }

    /// <summary>What a new player's game uploads.</summary>
    public static ProfilePackedInfo NewProfile()
    {
        ProfilePackedInfo? profile = null;
        // The profile leaves the callback through the captured variable, so Run must have called
        // it by the time it returns.
        TestServer.Run(server => profile = server.Rules.CreateLocalProfile(save: false));
        return profile!;
    }

    private static LoadPlayer[] NewCrowd(int players, ProfilePackedInfo profile, string[] addresses) =>
        [.. Enumerable.Range(0, players).Select(x => new LoadPlayer(x, profile, addresses))];

    /// <summary>
    /// The order matters: the answers are printed before goOn, so they leave out the outage, and
    /// goOn runs while the crowd still plays. Awaiting the players after the cancellation lets
    /// their counters settle before anybody checks them.
    /// </summary>
    private static async Task PlayAsync(LoadPlayer[] crowd, int minutes, Func<Task> goOn)
    {
        var answers = new Answers();
        using var end = new CancellationTokenSource();
        var playing = Task.WhenAll(crowd.Select(x => x.PlayAsync(answers, end.Token)));
        await WaitAsync(minutes * 60);
        answers.Print();
        await goOn();
        await end.CancelAsync();
        await playing;
    }

    /// <summary>A session outlives the lobby, so not everybody has to log in anew.</summary>
    private static async Task WaitForAllAsync(LoadPlayer[] crowd, long start)
    {
        int before = crowd.Sum(x => x.Logins);
        // LastAnswer is compared with a Stopwatch timestamp, so it has to come from the same
        // clock.
        while (!crowd.All(x => x.LastAnswer > start) && Stopwatch.GetElapsedTime(start) < LongestReturn)
            await WaitAsync(0.1);
        Console.WriteLine(
            $"Killed and started again: {crowd.Count(x => x.LastAnswer > start)} are back after {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s, with {crowd.Sum(x => x.Logins) - before} logins");
    }

    private static async Task<bool> IsEverythingSafeAsync(LoadPlayer[] crowd)
    {
        var (lost, unknown) = (new ConcurrentBag<LoadPlayer>(), new ConcurrentBag<LoadPlayer>());
        await Parallel.ForEachAsync(crowd, new ParallelOptions { MaxDegreeOfParallelism = 50 }, async (player, _) =>
        {
            try
            {
                if (!await player.IsSafeAsync())
                    lost.Add(player);
            }
            catch (Exception ex) when (ex is HttpRequestException or OperationCanceledException)
            {
                // A player who could not be asked is counted apart from a lost one, but also makes
                // the result false.
                unknown.Add(player);
            }
        });
        Console.WriteLine($"{crowd.Sum(x => x.Uploads)} uploads were acknowledged; the last one of {lost.Count} players is lost, {unknown.Count} could not be asked");
        if (unknown.IsEmpty)
            Console.WriteLine($"For the common event they have done {crowd.Sum(x => x.Contribution)}; the lobby counts {await crowd[0].AskForEventAsync()}");
        return lost.IsEmpty && unknown.IsEmpty;
    }

    private static Task WaitAsync(double seconds) => Task.Delay(TimeSpan.FromSeconds(seconds), TimeProvider.System);
}
