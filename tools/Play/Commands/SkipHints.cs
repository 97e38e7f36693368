using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace Play.Commands;

internal sealed class SkipHints : IPlayCommand
{
    public string Usage => "skip hints";

    public string Help => "as a player who has seen every hint, also the one that he sees now";

    public Action<PlayedGame> Read(Words words) => static game =>
    {
        game.WaitForGame();
        foreach (var hint in Enum.GetValues<TutorialHintType>())
            hint.MakeCompleted();
        foreach (var hint in Enum.GetValues<TutorialHintType2>())
            hint.MakeCompleted();
        WindowManager.S.GetTopWindow<PopupWindow>()?.OnCloseClick();
        TutorialOverlay.S.OnBackButtonPressed();
        game.Pass(0.5f);
    };
}
