using OrvikClient.UI.Core;
using OrvikClient.UI.Core.Exceptions;

namespace Play.Commands;

internal sealed class Open : IPlayCommand
{
    public string Usage => "open WINDOW";

    public string Help => "opens a window of the game by the name of its class, without arguments";

    public Action<PlayedGame> Read(Words words)
    {
        string name = words.Text("WINDOW");
        var type = typeof(BaseWindow).Assembly.GetTypes().FirstOrDefault(x => x.Name == name && x.IsSubclassOf(typeof(BaseWindow)))
            ?? throw new ScriptException($"there is no window '{name}'");
        return game =>
        {
            game.WaitForGame();
            try
            {
                WindowManager.S.PushWindow(type);
            }
            catch (UIException ex)
            {
                throw new ScriptException(ex.Message);
            }

            // Popups take a frame to come.
            game.Frame();
            game.Frame();
            if (!WindowManager.S.Windows.Any(type.IsInstanceOfType))
                throw new ScriptException($"{name} has nothing to show; what leads to it in the game tells it more");
        };
    }
}
