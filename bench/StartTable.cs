/*
 * Starts a program again and again on one data folder and takes from its log when each of the two
 * moments was reached. Print owns the folder and deletes it in the end, even after an exception.
 * Start polls the log for the moments in their order, then kills the process. A run that exits
 * early or exceeds Patience gives a shorter row.
 */
using System.Diagnostics;
using LibCore.Files;

namespace Bench;

/// <summary>Starts the program as a player does, and prints after how many seconds he sees something, and the map.</summary>
internal static class StartTable
{
    private const int PollMilliseconds = 5;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>What the game's log says at these moments.</summary>
    private static readonly string[] Moments = ["The first picture is there", "The map is there"];

    /// <param name="program">As published; it needs a screen.</param>
    public static void Print(string program, int times)
    {
        string folder = Directory.CreateTempSubdirectory("start-").FullName;
        try
        {
            SafeFile.Write(Path.Combine(folder, "preferences.json"), "{ \"AcceptedLicenseAgreement\": 1 }"u8);
            Console.WriteLine("seconds   picture   map");
            // Makes one run more than asked for: with 5 there are six rows. The first finds only
            // the preferences in the folder, the others also what earlier runs have left.
            for (int i = 0; i <= times; i++)
                Console.WriteLine(FormattableString.Invariant($"{(i == 0 ? "new player" : i),-10}{string.Join("  ", Start(program, folder).Select(x => $"{x.TotalSeconds,6:f2}"))}"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static List<TimeSpan> Start(string program, string folder)
    {
        string log = Path.Combine(folder, "game.log");
        // The folder outlives a run, and an old log would show both moments at once.
        File.Delete(log);
        long start = TimeProvider.System.GetTimestamp();
        using var game = Process.Start(program, ["--data", folder]);
        var seen = new List<TimeSpan>();
        // WaitForExit is both the pause between two looks at the log and the test whether the game
        // has ended by itself.
        while (seen.Count < Moments.Length && TimeProvider.System.GetElapsedTime(start) < Patience && !game.WaitForExit(PollMilliseconds))
        {
            if (Read(log).Contains(Moments[seen.Count], StringComparison.Ordinal))
                seen.Add(TimeProvider.System.GetElapsedTime(start));
        }

        game.Kill();
        // Kill does not wait, and the next run deletes the log that this process may still hold
        // open.
        game.WaitForExit();
        return seen;
    }

    private static string Read(string log)
    {
        if (!File.Exists(log))
            return "";
        // The game is still writing to the log, so the reader has to allow others to write.
        using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
