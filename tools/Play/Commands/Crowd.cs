using OrvikClient.Map;
using RuvAzor.Host;

namespace Play.Commands;

internal sealed class Crowd : IPlayCommand
{
    private const float Reach = 220;

    /// <summary>Turned by so much from one to the next, points lie evenly.</summary>
    private const float GoldenAngle = 2.3999632f;

    public string Usage => "crowd N";

    public string Help => "puts so many more creatures, chests and finds around the player, to measure frames with";

    public Action<PlayedGame> Read(Words words)
    {
        int count = words.Whole("N");
        return game =>
        {
            game.WaitForGame();
            var town = MapThings.Town.Map;
            long[] species = [.. StaticData.S.Creatures.Keys.Order()], chests = [.. StaticData.S.Chests.Keys], finds = [.. StaticData.S.ClickableItems.Keys];
            for (int i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(i * GoldenAngle);
                var place = MapPlaceManager.PlayerPos + new Vector3(sin, 0, cos) * Reach * MathF.Sqrt((i + 1f) / count);
                new PlacePoint(town.FindRoom(place)).UpdateView((i % 5) switch
                {
                    0 => new MapChestInfo { Id = 100_000 + i, DataRef = chests[i % chests.Length] },
                    1 => new MapClickableItemInfo { Id = 100_000 + i, DataRef = finds[i % finds.Length] },
                    _ => new MapCreatureInfo { Id = 100_000 + i, DataRef = species[i % species.Length] },
                });
                game.Frame();
            }
        };
    }
}
