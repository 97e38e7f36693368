using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.UI.Core;

namespace GameTests.App;

public class ConnectionMonitorTests
{
    [Fact]
    public void A_player_reads_why_the_game_ends_even_when_another_dialog_is_open() => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        Assert.True(ConnectionMonitor.S.ProcessFatalErrorAsync(NetworkResult.UnknownError).IsCompletedSuccessfully);

        var first = NetworkOverlay.S.ShowModalDialogAsync("", "first", RuvAzor.Data.LocKeys.ui_btOk);
        var ban = ConnectionMonitor.S.ProcessFatalErrorAsync(NetworkResult.UserBanned);
        started.Stage.Seconds(1);
        Assert.False(ban.IsCompleted);
        NetworkOverlay.S.CancelDialog();
        WaitForText(started, "[1007] UserBanned");
        Assert.True(first.IsCompleted);
        Assert.False(started.Stage.Host.HasQuit);
        NetworkOverlay.S.CancelDialog();
        started.Stage.Until(() => ban.IsCompleted);
        Assert.True(started.Stage.Host.HasQuit);
    });

    [Fact]
    public void Whoever_joins_from_two_computers_at_once_reads_why_one_of_them_is_offline() => TestGame.Run(game =>
    {
        using var started = new StartedGame(game);
        started.Stage.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
        started.Lobby.Connect(_ => throw new NetworkErrorException(NetworkResult.AnotherSessionConnected, ""));
        started.Lobby.Disconnect();
        WaitForText(started, "[1009] AnotherSessionConnected");
        NetworkOverlay.S.CancelDialog();
        started.WaitForMap();
        Assert.False(started.Stage.Host.HasQuit);
    });

    private static void WaitForText(StartedGame started, string ending) =>
        started.Stage.Until(() => started.Stage.Engine.Scenes.FindAll<Text>().Exists(x => x.Shown.EndsWith(ending, StringComparison.Ordinal)));
}
