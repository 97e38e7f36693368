using OrvikClient.Logic;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace Play.Commands;

internal sealed class Level : IPlayCommand
{
    private const float Pause = 0.5f;

    /// <summary>Longer than all windows of all levels take.</summary>
    private const float Patience = 120;

    public string Usage => "level N";

    public string Help => "lets the player grow to a level and closes the windows and messages that come meanwhile";

    public Action<PlayedGame> Read(Words words)
    {
        int level = words.Whole("N");
        return game =>
        {
            game.WaitForGame();
            int missing = StaticData.S.GetLevel(level)!.NeedExpTotal - ClientProfile.S.GetResource(RuvAzor.Data.ResourceType.Exp);

            // An amount of 0 would take all experience away.
            if (missing > 0)
                game.Finish(Client.S.SendGlobalCheatAsync("change-resources", $"Exp,{missing}", OperationType.BlockInputSilently));
            for (float waited = 0; waited == 0 || !HasGrown(level); waited += 2 * Pause)
            {
                if (waited > Patience)
                    throw new ScriptException($"the player stays at level {ClientProfile.S.Progress.Level}, with {Sight.Foremost} before him");
                game.Pass(Pause);
                WindowManager.S.GetTopWindow<PopupWindow>()?.OnCloseClick();
                TutorialOverlay.S.OnBackButtonPressed();
                game.Pass(Pause);
            }
        };
    }

    private static bool HasGrown(int level) =>
        ClientProfile.S.Progress.Level >= level && !WindowManager.S.IsInStack<NewLevelWindow>() && Client.S.GameEventQueue.IsEmpty;
}
