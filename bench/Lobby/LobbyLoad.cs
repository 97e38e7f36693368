using System.Diagnostics;
using RuvAzor.Data;
using TestBed;

namespace Bench.Lobby;

/// <summary>Lets a lobby and many players live on this machine, kills it under them and starts it again.</summary>
internal static class LobbyLoad
{
    public static async Task PrintAsync(int players, int minutes)
    {
        string folder = Directory.CreateTempSubdirectory("load-").FullName;
        var profile = NewProfile();
        Console.WriteLine($"{players} players for {minutes} minutes; a profile has {(profile.ClientData!.Length + profile.TeamData!.Length) / 1024.0:0.0} KB");
        var lobby = await LobbyProcess.StartAsync(folder);
        var answers = new Answers();
        using var end = new CancellationTokenSource();
        LoadPlayer[] crowd = [.. Enumerable.Range(0, players).Select(x => new LoadPlayer(x, profile))];
        var playing = Task.WhenAll(crowd.Select(x => x.PlayAsync(() => lobby.Address, answers, end.Token)));
        await WaitAsync(minutes * 60);
        answers.Print();
        Console.WriteLine($"Processors busy {lobby.ProcessorTime.TotalSeconds / (minutes * 60):0.0}, memory {lobby.Memory / 1048576} MB, files {string.Join(", ", new DirectoryInfo(folder).GetFiles().Select(x => $"{x.Name} {x.Length / 1048576} MB"))}");

        int before = crowd.Sum(x => x.Logins);
        string address = lobby.Address;
        lobby.Dispose();
        long start = Stopwatch.GetTimestamp();
        lobby = await LobbyProcess.StartAsync(folder, "--Urls", address);

        // A session outlives the lobby, so not everybody has to log in anew.
        while (!crowd.All(x => x.LastAnswer > start))
            await WaitAsync(0.1);
        Console.WriteLine($"Killed and started again: all back after {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s, with {crowd.Sum(x => x.Logins) - before} logins");

        await end.CancelAsync();
        await playing;
        lobby.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>What a new player's game uploads.</summary>
    public static ProfilePackedInfo NewProfile()
    {
        ProfilePackedInfo? profile = null;
        TestServer.Run(server => profile = server.Rules.CreateLocalProfile(save: false));
        return profile!;
    }

    private static Task WaitAsync(double seconds) => Task.Delay(TimeSpan.FromSeconds(seconds), TimeProvider.System);
}
