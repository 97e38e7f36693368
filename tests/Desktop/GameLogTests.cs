using Desktop;

namespace DesktopTests;

public class GameLogTests
{
    [Fact]
    public void The_game_goes_on_whatever_is_logged_and_even_when_the_disk_is_full()
    {
        string path = Path.GetTempFileName();
        using (var log = new GameLog(path))
            log.Log("", "half a sign: \ud83d");
        Assert.Equal("half a sign: \ufffd", File.ReadAllText(path).TrimEnd());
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
        using (var first = new PlayerFolder(folder.FullName))
        {
            first.Log.Log("", "of the first");
            Assert.Contains("running already", Assert.Throws<StartException>(() => new PlayerFolder(folder.FullName)).Message, StringComparison.Ordinal);
            Assert.Equal("of the first", File.ReadAllText(Path.Combine(folder.FullName, "game.log")).TrimEnd());
        }

        folder.Delete(recursive: true);
    }
}
