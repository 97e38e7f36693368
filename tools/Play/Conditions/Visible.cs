namespace Play.Conditions;

internal sealed class Visible : ICondition
{
    public string Usage => "visible NAME";

    public string Help => "an object of this name is on the screen";

    public Func<PlayedGame, Answer> Read(Words words)
    {
        string name = words.Text("NAME");
        return game => Sight.Find(game.Engine, name).FirstOrDefault(x => Sight.PlaceOf(x) != null) is { } found
            ? new Answer(true, $"{found.FullPath} is there")
            : new Answer(false, Sight.Missing(game.Engine, name));
    }
}
