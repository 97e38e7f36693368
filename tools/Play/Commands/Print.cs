namespace Play.Commands;

internal sealed class Print : IPlayCommand
{
    public string Usage => "print NAME";

    public string Help => "prints an object with its parts and texts and everything below it";

    public Action<PlayedGame> Read(Words words)
    {
        string name = words.Text("NAME");
        return game =>
        {
            var found = game.Engine.Scenes.FindAll<Node>(includeInactive: true).Where(x => x.Owner.Name == name).ToList();
            if (found.Count == 0)
                Console.WriteLine(Sight.Missing(game.Engine, name));
            foreach (var node in found)
                Write(node, 0);
        };
    }

    private static void Write(Node node, int depth)
    {
        var shown = node.Owner;
        string parts = string.Join(", ", shown.Components.Where(x => x is not Node).Select(x => x.GetType().Name));
        string texts = string.Concat(Sight.OwnTextsOf(shown).Select(x => $" \"{x}\""));
        string place = Sight.PlaceOf(shown) is { } point ? FormattableString.Invariant($" at {point.X:f0} {Engine.Current.Screen.Height - point.Y:f0}") : "";
        Console.WriteLine($"{new string(' ', depth * 2)}{shown.Name}{(shown.ActiveSelf ? "" : " (off)")}{place}{texts}{(parts.Length > 0 ? $" [{parts}]" : "")}");
        foreach (var child in node.Children)
            Write(child, depth + 1);
    }
}
