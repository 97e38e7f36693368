using GameTests.App;
using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Map;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Map;

/// <summary>The whole game with a player who has done his first steps and stands on the map.</summary>
internal sealed class MapGame : IDisposable
{
    private readonly StartedGame started;

    private MapGame(StartedGame started, TestGame game) => (this.started, Clock, Log) = (started, game.Clock, game.Log);

    public VirtualClock Clock { get; }

    public RecordingLogger Log { get; }

    public ScriptedLobby Lobby => started.Lobby;

    public TestStage Stage => started.Stage;

    public MapLocationController Location => MapLocationController.S;

    public CharacterViewController Avatar => CharacterViewController.S;

    public MapEnvironmentController Rig => MapEnvironmentController.S;

    public static void Run(Action<MapGame> play) => TestGame.Run(game =>
    {
        using var map = new MapGame(StartedGame.OnMap(game), game);
        map.Finish(TutorialManager.SkipAsync());
        map.Stage.Seconds(2);
        play(map);
    });

    /// <summary>Plays on until something has been done.</summary>
    public void Finish(Task task)
    {
        Stage.Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    /// <summary>Seen by the player, with its object and everything around it switched on.</summary>
    public bool IsSeen(string name) => Stage.Engine.Scenes.FindAll<Control>().Any(x => x.Owner.Name == name && x.Owner.ActiveInHierarchy);

    /// <summary>What is written on the first object of a name that the player sees.</summary>
    public string Read(string name) => Stage.Engine.Scenes.FindAll<Text>().First(x => x.Owner.Name == name && x.Owner.ActiveInHierarchy).Shown;

    /// <summary>What a click on a control does.</summary>
    public void Click(string name)
    {
        var control = Stage.Engine.Scenes.FindAll<Control>().First(x => x.Owner.Name == name && x.Owner.ActiveInHierarchy);
        control.OnPointer(PointerEventKind.Click, new PointerData(PointerData.Mouse));
        Stage.Frames();
    }

    public T Find<T>(string name)
        where T : Component => started.Find<T>(name);

    /// <summary>Has the rules give or take something, and waits until the player sees it.</summary>
    public void Change(ResourceType type, int delta)
    {
        Finish(Server.S.ServerConnection.ChangeResourcesAsync(new ChangeResourcesReq { Changes = [new ResourceChangeDelta { Type = type, Delta = delta }] }));
        Stage.Frames(3);
    }

    /// <summary>Clicks on the map where a place of the scene is seen.</summary>
    public void Tap(Vector3 place) => Tap(Rig.MainCamera.WorldToScreen(place).ToXY());

    /// <summary>Clicks on some pixels.</summary>
    public void Tap(Vector2 pixels)
    {
        var input = Stage.Engine.Input;
        input.ReportMouse(pixels);
        input.ReportButton(0, true);
        input.ReportButton(0, false);
        Stage.Frames(3);
    }

    public void Dispose() => started.Dispose();
}
