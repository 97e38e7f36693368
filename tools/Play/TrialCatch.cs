using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace Play;

/// <summary>A catch for practice, as in an arena that was opened on its own: nothing is reported, and the player stays as he is.</summary>
internal static class TrialCatch
{
    private const string Arena = "CatchArena01";

    /// <summary>Metres from the player to a creature that he catches, as it is most often.</summary>
    private const float Distance = 25;

    public static void Begin(PlayedGame game, CreatureData species)
    {
        // The map's buttons lie where those of the catch will.
        WindowManager.S.PopAllWindows();
        WindowManager.S.RemoveWindow<MainWindow>();
        game.Engine.Scenes.Load(Arena);
        game.Frame();
        GameManager.S.StartedFromInit = false;
        CatchManager.S.Play(new CatchDesc { Parameters = GlobalSettings.S.LoadParameters(species), Distance = Distance });
    }
}
