using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.App;

/// <summary>The whole game as a player starts it, without a window. The files of an earlier start make it a restart.</summary>
internal sealed class StartedGame : IDisposable
{
    private readonly string ownFolder = Directory.CreateTempSubdirectory("game-").FullName;

    /// <param name="game">The running test.</param>
    /// <param name="folder">The player's files; new ones when missing.</param>
    public StartedGame(TestGame game, string? folder = null)
    {
        Folder = folder ?? ownFolder;
        Stage = new TestStage(
            game, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")), new Preferences(Path.Combine(Folder, "preferences.json")), Folder);
        StateManager.LobbyConnection.Value = () => Lobby;
        Stage.Engine.Scenes.Load("Start");
    }

    public TestStage Stage { get; }

    public string Folder { get; }

    public ScriptedLobby Lobby { get; } = new();

    /// <summary>A game whose player has done the first steps and looks at the map.</summary>
    public static StartedGame OnMap(TestGame game, string? folder = null)
    {
        var started = new StartedGame(game, folder);
        started.GoToMap();
        return started;
    }

    /// <summary>As a player who has accepted the terms, done the first steps and heard of the amulet.</summary>
    public void GoToMap()
    {
        Stage.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
        Stage.Until(static () => ClientProfile.S is { IsLoggedIn: true });
        TutorialHintType.AmuletBonusWindow.MakeCompleted();
        var skipped = TutorialManager.SkipAsync();
        WaitForMap();
        Assert.True(skipped.IsCompletedSuccessfully);
    }

    public void WaitForMap() => Stage.Until(static () => WindowManager.S?.GetWindow<MainWindow>() is { GameFullyLoaded: true } && EntryPoint.S == null);

    public T Find<T>(string name)
        where T : Component => Stage.Engine.Scenes.FindAll<T>().First(x => x.Owner.Name == name);

    /// <summary>What a click on a control does.</summary>
    public void Click(string name)
    {
        Find<Control>(name).OnPointer(PointerEventKind.Click, new PointerData(PointerData.Mouse));
        Stage.Frames();
    }

    public void Dispose()
    {
        Stage.Dispose();
        Directory.Delete(ownFolder, recursive: true);
    }
}
