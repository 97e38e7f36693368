namespace Play.Conditions;

internal sealed class Not : ICondition
{
    public string Usage => "not CONDITION";

    public string Help => "the condition does not hold";

    public Func<PlayedGame, Answer> Read(Words words)
    {
        var condition = words.Condition();
        return game => condition(game) is var answer ? answer with { Holds = !answer.Holds } : default;
    }
}
