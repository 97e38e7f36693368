using Play;
using RuvAzor.Host;

namespace DesktopTests;

public class ScriptTests
{
    [Theory]
    [InlineData(0, "fresh # a remark\nscene Gallery\nsize 400 700\nstep 3\nclock +2d\nexpect visible Lavamitt\nrestart\nclick Lavamitt\nexpect not log \"no such line\"\nexpect no errors")]
    [InlineData(0, "fresh\nuntil visible pCompliance 20\nskip tutorial\nwander 1 30\nrestart\nwander 2 10\nexpect no errors")]
    [InlineData(1, "scene Gallery\nuntil not visible Lavamitt 2")]
    [InlineData(1, "expect visible nobody")]
    [InlineData(2, "step 1\nexpect visible")]
    [InlineData(2, "step -1")]
    [InlineData(2, "expect text \"not closed")]
    public void The_exit_status_tells_whether_everything_held(int status, string script)
    {
        string file = Path.GetTempFileName();
        try
        {
            using (var writer = new StreamWriter(file))
                writer.Write(script);
            Assert.Equal(status, Script.Play(file, isHeadless: true));
        }
        finally
        {
            File.Delete(file);
        }
    }

    [Fact]
    public void A_lobby_s_season_ends_while_the_clock_moves_on()
    {
        using var game = new PlayedGame(isHeadless: true);
        game.WaitForGame();
        game.StartLobby(["Ann"]);
        game.Skip(TimeSpan.FromDays(15));
        Assert.Equal(2, ServerProfile.S.Base.GladiatorArenaIteration);
        Assert.Empty(game.Errors);
    }
}
