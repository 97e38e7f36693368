using OrvikClient.App;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;

namespace Play.Commands;

internal sealed class SkipTutorial : IPlayCommand
{
    private const float Patience = 30;

    public string Usage => "skip tutorial";

    public string Help => "goes to the map as a player who has accepted the terms and done the first steps";

    public Action<PlayedGame> Read(Words words) => static game =>
    {
        game.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
        game.WaitForGame();

        // A map that is there or on its way is the tutorial's.
        bool hasBegun = TutorialManager.TutorialActive && StateManager.S.State != GameState.Startup;
        if (hasBegun)
            Wait(game, static () => EntryPoint.S == null && !StateManager.IsSwitchingState);
        game.Finish(TutorialManager.SkipAsync());
        if (hasBegun)
            game.Finish(TutorialManager.S.CompleteTutorialAsync());
        Wait(game, static () => WindowManager.S.GetWindow<MainWindow>() is { GameFullyLoaded: true } && EntryPoint.S == null);
    };

    private static void Wait(PlayedGame game, Func<bool> condition)
    {
        if (!game.Until(condition, Patience))
            throw new ScriptException("the map does not come");
    }
}
