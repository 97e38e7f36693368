using OrvikClient.App;
using RuvAzor.Data;

namespace Play.Commands;

internal sealed class World : IPlayCommand
{
    public string Usage => "world NAME";

    public string Help => "takes the player to a world's map: Ground or StoneWorld";

    public Action<PlayedGame> Read(Words words)
    {
        var layer = words.Choice<MapLayerType>("NAME");
        return game =>
        {
            game.WaitForGame();
            game.Finish(StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { SetMapLayer = layer }));
        };
    }
}
