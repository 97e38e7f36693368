using OrvikClient.Map;

namespace Play.Commands;

internal sealed class ListMap : IPlayCommand
{
    public string Usage => "list map";

    public string Help => "prints what stands on the map around the player, the nearest first";

    public Action<PlayedGame> Read(Words words) => static game =>
    {
        game.WaitForGame();
        foreach (var place in MapThings.All())
        {
            var way = place.WorldPos - MapPlaceManager.PlayerPos;
            Console.WriteLine(FormattableString.Invariant(
                $"{MapThings.KindOf(place),-24} {MapThings.DistanceTo(place),4:f0} m, {way.X:f0} east, {way.Z:f0} north  {place.Info}"));
        }
    };
}
