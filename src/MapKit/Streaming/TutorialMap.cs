namespace MapKit;

/// <summary>The fixed map of the first steps: always the same nine tiles of the built-in town.</summary>
public static class TutorialMap
{
    /// <summary>Where the player stands: on a boulevard, the park and its pond to the right, the town hall ahead in the north.</summary>
    public static GridPoint Place { get; } = new(35188.514, 21489.449);

    /// <summary>The nine tiles, ready to be drawn.</summary>
    public static async Task<TileMap> LoadAsync()
    {
        var map = new TileMap(new TownTiles());
        await map.LoadAsync(new GridPoint(Place.Tile.X + 0.5, Place.Tile.Y + 0.5));
        return map;
    }
}
