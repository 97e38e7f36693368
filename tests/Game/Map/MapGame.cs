using GameTests.App;
using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Map;

namespace GameTests.Map;

/// <summary>The whole game with a player who has done his first steps and stands on the map.</summary>
internal sealed class MapGame : IDisposable
{
    private readonly StartedGame started;

    private MapGame(StartedGame started) => this.started = started;

    public TestStage Stage => started.Stage;

    public MapLocationController Location => MapLocationController.S;

    public CharacterViewController Avatar => CharacterViewController.S;

    public MapEnvironmentController Rig => MapEnvironmentController.S;

    public static void Run(Action<MapGame> play) => TestGame.Run(game =>
    {
        using var map = new MapGame(StartedGame.OnMap(game));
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

    /// <summary>Clicks on the map where a place of the scene is seen.</summary>
    public void Tap(Vector3 place)
    {
        var input = Stage.Engine.Input;
        input.ReportMouse(Rig.MainCamera.WorldToScreen(place).ToXY());
        input.ReportButton(0, true);
        input.ReportButton(0, false);
        Stage.Frames(3);
    }

    public void Dispose() => started.Dispose();
}
