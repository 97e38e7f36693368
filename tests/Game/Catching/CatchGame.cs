using GameTests.App;
using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Catching;

/// <summary>A player who has come from the map into a catch.</summary>
internal sealed class CatchGame : IDisposable
{
    private const long Nimbram = 1;

    private readonly StartedGame started;

    private CatchGame(StartedGame started) => this.started = started;

    public static CatchManager Catch => CatchManager.S;

    public static bool HasSpecies =>
        ClientProfile.S.Collection.Creatures.Any(x => x.DataRef == Nimbram && x.CollectionState == CreatureCollectionState.Collected);

    public TestStage Stage => started.Stage;

    /// <param name="game">The running test.</param>
    /// <param name="type">The kind of catch.</param>
    /// <param name="behaviour">What the creature does.</param>
    public static CatchGame Begin(TestGame game, CatchType type = CatchType.Default, AIBehaviourType behaviour = AIBehaviourType.Behaviour_Default)
    {
        var started = StartedGame.OnMap(game);
        foreach (var hint in Enum.GetValues<TutorialHintType>())
            hint.MakeCompleted();
        foreach (var hint in Enum.GetValues<TutorialHintType2>())
            hint.MakeCompleted();
        var species = GlobalSettings.S.LoadParameters(StaticData.S.Creatures[Nimbram]);
        var switching = StateManager.S.SwitchToCreatureCatchAsync(new CatchDesc { cType = type, AIBehaviour = behaviour, Parameters = species });
        started.Stage.Until(() => switching.IsCompleted);
        switching.GetAwaiter().GetResult();
        return new CatchGame(started);
    }

    public void WaitFor(CatchManager.StepType step) => Stage.Until(() => Catch.CurrentStep == step);

    /// <summary>Holds a finger on the screen and keeps the creature in the middle.</summary>
    public void Shoot(Func<bool> isEnough)
    {
        var input = Stage.Engine.Input;
        input.ReportMouse(Stage.Engine.Screen.Size * new Vector2(0.5f, 0.3f));
        input.ReportButton(0, true);
        Stage.Until(() =>
        {
            if (!Catch.IsDecided)
                Catch.RotateCameraToCreature();
            return isEnough();
        });
        input.ReportButton(0, false);
        Stage.Frames();
    }

    /// <summary>Confirms whatever window follows, until the map is back.</summary>
    public void ReturnToMap<TWindow>()
        where TWindow : PopupWindow
    {
        Stage.Until(static () => WindowManager.S.IsTopWindow<TWindow>());
        WindowManager.S.GetWindow<TWindow>()!.OnCloseClick();
        WaitForMap();
    }

    public void WaitForMap() => Stage.Until(static () => StateManager.S.State == GameState.GlobalMap && !StateManager.IsSwitchingState);

    public void Click(string name) => started.Click(name);

    public void Dispose() => started.Dispose();
}
