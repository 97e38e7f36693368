using Desktop;

namespace DesktopTests;

public class GameLogTests
{
    private enum Mood
    {
        Calm,
        Angry,
    }

    [Fact]
    public void Lines_tell_their_time_and_weight_and_what_is_in_objects_and_the_last_log_stays()
    {
        string folder = Directory.CreateTempSubdirectory().FullName, path = Path.Combine(folder, "game.log");
        using (var first = new GameLog(path))
        {
            string tag = first.FormatTag("Core");
            first.LogWarning(tag, "<color=#ff0000>red</color>");
            first.Log(tag, "seen", new { Mood = Mood.Angry });
            first.Log(tag, "nobody", null);
        }

        using (new GameLog(path))
            Assert.Empty(Read(path));
        string[] lines = File.ReadAllLines(path + ".old");
        Assert.Matches(@"^\d\d:\d\d:\d\d\.\d{3} Warning: \[Core\] red$", lines[0]);
        Assert.EndsWith("[Core] seen: {", lines[1], StringComparison.Ordinal);
        Assert.Equal("  \"Mood\": \"Angry\"", lines[2]);
        Assert.EndsWith("[Core] nobody: <null>", lines[4], StringComparison.Ordinal);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_game_that_runs_for_weeks_does_not_fill_the_disk()
    {
        string folder = Directory.CreateTempSubdirectory().FullName, path = Path.Combine(folder, "game.log");
        using (var log = new GameLog(path))
        {
            for (int i = 1; i <= 3; i++)
                log.Log("", i + new string('.', GameLog.LongestFile));
            log.Log("", "and on");
        }

        Assert.EndsWith(" and on", Assert.Single(File.ReadAllLines(path)), StringComparison.Ordinal);
        Assert.Contains(" 3...", Assert.Single(File.ReadAllLines(path + ".old")), StringComparison.Ordinal);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_fails_in_every_frame_is_told_once()
    {
        string path = Path.GetTempFileName();
        using (var log = new GameLog(path))
        {
            log.LogError("", "the first cause");
            for (int frame = 0; frame < 1000; frame++)
                log.LogError("", "the same in each frame");
            log.LogError("", "another one");
        }

        Assert.Equal(["the first cause", "the same in each frame", "another one"], File.ReadAllLines(path).Select(x => x[(x.IndexOf("Error: ", StringComparison.Ordinal) + 7)..]));
        File.Delete(path);
    }

    [Fact]
    public void The_game_goes_on_whatever_is_logged_and_even_when_the_disk_is_full()
    {
        string path = Path.GetTempFileName();
        using (var log = new GameLog(path))
            log.Log("", "half a sign: \ud83d");
        Assert.EndsWith("half a sign: \ufffd", File.ReadAllText(path).TrimEnd(), StringComparison.Ordinal);
        File.Delete(path);

        if (!OperatingSystem.IsLinux())
            return;
        using var full = new GameLog("/dev/full");
        full.Log("", "one line");
        full.Log("", "another one");
    }

    [Fact]
    public void A_second_game_in_the_same_folder_leaves_the_first_one_s_log_alone()
    {
        var folder = Directory.CreateTempSubdirectory("log-");
        using (var first = new GameFolder(folder.FullName))
        {
            first.Log.Log("", "of the first");
            Assert.Contains("running already", Assert.Throws<StartException>(() => new GameFolder(folder.FullName)).Message, StringComparison.Ordinal);
            Assert.EndsWith(" of the first", Read(Path.Combine(folder.FullName, "game.log")).TrimEnd(), StringComparison.Ordinal);
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_second_start_has_the_running_game_show_itself()
    {
        var folder = Directory.CreateTempSubdirectory("start-");
        Assert.False(SecondStart.ShowFirst(folder.FullName));
        using (var running = new GameFolder(folder.FullName))
        {
            var second = Task.Run(() => SecondStart.ShowFirst(folder.FullName), TestContext.Current.CancellationToken);
            SpinWait.SpinUntil(() => running.TakeCall() || second.IsCompleted);
            Assert.True(await second);
            Assert.False(running.TakeCall());
        }

        Assert.False(SecondStart.ShowFirst(folder.FullName));
        folder.Delete(recursive: true);
    }

    /// <summary>Also while the game writes it.</summary>
    private static string Read(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        using var reader = new StreamReader(file);
        return reader.ReadToEnd();
    }
}
