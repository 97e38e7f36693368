namespace Play.Commands;

internal sealed class ListSounds : IPlayCommand
{
    public string Usage => "list sounds";

    public string Help => "prints what has begun to sound since this was last asked";

    public Action<PlayedGame> Read(Words words) => static game =>
    {
        Console.WriteLine($"Sounds: {string.Join(", ", game.Sounds)}");
        game.Sounds.Clear();
    };
}
