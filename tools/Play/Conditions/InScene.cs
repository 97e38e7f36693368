namespace Play.Conditions;

internal sealed class InScene : ICondition
{
    public string Usage => "scene NAME";

    public string Help => "the game is in this scene";

    public Func<PlayedGame, Answer> Read(Words words)
    {
        string name = words.Text("NAME");
        return game => new Answer(game.Engine.Scenes.Active.Name == name, $"it is in the scene {game.Engine.Scenes.Active.Name}");
    }
}
