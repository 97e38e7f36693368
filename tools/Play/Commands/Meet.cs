using OrvikClient.Map;

namespace Play.Commands;

internal sealed class Meet : IPlayCommand
{
    private const float Side = 12;
    private const float Rest = 2;

    public string Usage => "meet KIND";

    public string Help => "puts the player beside the nearest thing of a kind, such as Creature, Chest or MineShaft";

    public Action<PlayedGame> Read(Words words)
    {
        string kind = words.Text("KIND");
        return game =>
        {
            game.WaitForGame();
            var place = MapThings.Town.Map.FindRoom(MapThings.Nearest(kind).WorldPos - new Vector3(0, 0, Side));
            MapLocationController.S.UpdateLocation(Coordinates.convertVectorToCoordinates(place), MovementType.Instant, isActualPosition: true);
            game.Pass(Rest);
        };
    }
}
