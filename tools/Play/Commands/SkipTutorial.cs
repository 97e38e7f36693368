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
        bool isPlaying = EntryPoint.S == null && TutorialManager.TutorialActive;
        game.Finish(TutorialManager.SkipAsync());
        if (isPlaying)
            game.Finish(TutorialManager.S.CompleteTutorialAsync());
        if (!game.Until(static () => WindowManager.S.GetWindow<MainWindow>() is { GameFullyLoaded: true } && EntryPoint.S == null, Patience))
            throw new ScriptException("the map does not come");
    };
}
