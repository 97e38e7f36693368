using OrvikClient.UI.Core;

namespace Play.Conditions;

internal sealed class Top : ICondition
{
    public string Usage => "top CLASS";

    public string Help => "the window of this class lies on top of the others";

    public Func<PlayedGame, Answer> Read(Words words)
    {
        string name = words.Text("CLASS");
        return game =>
        {
            _ = game.Engine;
            string? top = WindowManager.S?.GetTopWindow<BaseWindow>()?.GetType().Name;
            return new Answer(top == name, top == null ? "there is no window" : $"{top} is on top");
        };
    }
}
