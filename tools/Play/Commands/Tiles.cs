namespace Play.Commands;

internal sealed class Tiles : IPlayCommand
{
    public string Usage => "tiles SOURCE";

    public string Help => "takes the map's streets from here: town, an archive or a web address; before the map is there";

    public Action<PlayedGame> Read(Words words)
    {
        string source = words.Text("SOURCE");
        return game => game.TakeStreetsFrom(source);
    }
}
