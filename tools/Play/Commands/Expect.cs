namespace Play.Commands;

internal sealed class Expect : IPlayCommand
{
    public string Usage => "expect CONDITION";

    public string Help => "fails when this does not hold now";

    public Action<PlayedGame> Read(Words words)
    {
        var condition = words.Condition();
        return game =>
        {
            if (condition(game) is { Holds: false } answer)
                throw new ScriptException(answer.Found);
        };
    }
}
