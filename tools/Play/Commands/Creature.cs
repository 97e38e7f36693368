using OrvikClient.Collection;
using OrvikClient.UI.Core;

namespace Play.Commands;

internal sealed class Creature : IPlayCommand
{
    public string Usage => "creature SPECIES";

    public string Help => "opens the window about a species of the player's, in front of the map";

    public Action<PlayedGame> Read(Words words)
    {
        string species = words.Text("SPECIES");
        return game =>
        {
            _ = game.Engine;
            WindowManager.S.PushWindow<CreatureInfoWindow>(
                new CreatureInfoWindow.WindowArgs { Model = new PlayerCreatureInfoModel(Species.Find(species), isUpgradesEnabled: true) });
        };
    }
}
