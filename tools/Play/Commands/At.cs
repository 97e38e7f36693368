using OrvikClient.Map;

namespace Play.Commands;

internal sealed class At : IPlayCommand
{
    public string Usage => "at LAT LON";

    public string Help => "brings the player to a place on Earth";

    public Action<PlayedGame> Read(Words words)
    {
        var place = new Coordinates(words.Number("LAT"), words.Number("LON"));
        return game =>
        {
            game.WaitForGame();
            MapLocationController.BringTo(place);
        };
    }
}
