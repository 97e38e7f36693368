using System.Diagnostics;
using System.Globalization;

namespace LogicTests.Rules;

public sealed class KilledGameTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("killed-").FullName;

    /// <summary>A few hundred are worth a try when anything about files has changed.</summary>
    private static int Kills => int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "4", CultureInfo.InvariantCulture);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_game_killed_while_it_saves_loses_nothing_that_was_safe()
    {
        var random = new Random(1);
        int safe = 0;
        for (int kill = 0; kill < Kills; kill++)
        {
            using var game = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "SavingGame"), folder)
            {
                RedirectStandardOutput = true,
            })!;
            var lines = game.StandardOutput;
            int found = Read(lines.ReadLine());
            Assert.InRange(found, safe, safe + 1);
            for (int saves = random.Next(10); saves > 0; saves--)
                found = Read(lines.ReadLine());
            game.Kill();
            string[] last = lines.ReadToEnd().Split('\n');
            safe = last.Length > 1 ? Read(last[^2]) : found;
        }

        Assert.True(safe > 0);
    }

    private static int Read(string? line) => int.Parse(line ?? "", CultureInfo.InvariantCulture);
}
