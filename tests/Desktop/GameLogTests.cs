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
}
