using OrvikClient.Logic;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace Play.Commands;

internal sealed class Level : IPlayCommand
{
    private const float Pause = 0.5f;

    public string Usage => "level N";

    public string Help => "lets the player grow to a level and closes the windows that come meanwhile";

    public Action<PlayedGame> Read(Words words)
    {
        int level = words.Whole("N");
        return game =>
        {
            game.WaitForGame();
            int missing = StaticData.S.GetLevel(level)!.NeedExpTotal - ClientProfile.S.GetResource(RuvAzor.Data.ResourceType.Exp);
            game.Finish(Client.S.SendGlobalCheatAsync("change-resources", $"Exp,{Math.Max(0, missing)}", OperationType.BlockInputSilently));
            do
            {
                game.Pass(Pause);
                WindowManager.S.GetTopWindow<PopupWindow>()?.OnCloseClick();
                game.Pass(Pause);
            }
            while (ClientProfile.S.Progress.Level < level || WindowManager.S.IsInStack<NewLevelWindow>() || !Client.S.GameEventQueue.IsEmpty);
        };
    }
}
