using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using Play;
using RuvAzor.Data;
using SceneEngine;

namespace DesktopTests;

public class SecondDeviceTests
{
    /// <summary>Or two copies of a player would throw each other out of the lobby for ever.</summary>
    [Fact]
    public void The_game_ends_when_its_player_goes_on_elsewhere()
    {
        using var game = new PlayedGame(isHeadless: true);
        game.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
        game.WaitForGame();
        game.Finish(TutorialManager.SkipAsync());
        game.StartLobby([]);
        var elsewhere = new HttpConnection("Elsewhere");
        elsewhere.Connect(Client.S.LobbyServerURL);
        game.Finish(elsewhere.SendAsync<NewConnectionRes>(null, new NewConnectionReq { DeviceId = Client.S.SystemData.DeviceId }, CancellationToken.None));

        Assert.True(game.Until(static () => NetworkOverlay.S is { IsDialogVisible: true }, seconds: 60));
        Assert.Contains(game.Engine.Scenes.FindAll<Text>(), x => x.Shown.Contains("[1009]", StringComparison.Ordinal));
        Assert.False(Client.S.Lobby.IsConnected);
        game.Pass(1);
        NetworkOverlay.S.CancelDialog();
        Assert.Equal("the game has ended itself", Assert.Throws<ScriptException>(() => game.Pass(5)).Message);
        Assert.Empty(game.Errors);
    }
}
