namespace Play.Commands;

internal sealed class TypeText : IPlayCommand
{
    public string Usage => "type \"TEXT\"";

    public string Help => "writes into the field that waits for keys";

    public Action<PlayedGame> Read(Words words)
    {
        string text = words.Text("TEXT");
        return game =>
        {
            game.Engine.Input.ReportText(text);
            game.Frame();
        };
    }
}
