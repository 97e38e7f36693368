namespace Play.Conditions;

internal sealed class NoErrors : ICondition
{
    public string Usage => "no errors";

    public string Help => "the game has logged no error";

    public Func<PlayedGame, Answer> Read(Words words) =>
        game => new Answer(game.Errors.Count == 0, game.Errors.Count == 0 ? "there are none" : $"there are {game.Errors.Count}; the first is\n{game.Errors.First()}");
}
