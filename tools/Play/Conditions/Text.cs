using System.IO.Enumeration;

namespace Play.Conditions;

internal sealed class Text : ICondition
{
    public string Usage => "text NAME \"...\"";

    public string Help => "this is written on the object; * stands for anything";

    public Func<PlayedGame, Answer> Read(Words words)
    {
        string name = words.Text("NAME"), wanted = words.Text("the text");
        return game =>
        {
            string[] texts = [.. Sight.Find(game.Engine, name).SelectMany(Sight.TextsOf)];
            return new Answer(
                texts.Any(x => FileSystemName.MatchesSimpleExpression(wanted, x, ignoreCase: false)),
                texts.Length == 0 ? Sight.Missing(game.Engine, name) : $"{name} says {string.Join(", ", texts.Select(x => $"\"{x}\""))}");
        };
    }
}
