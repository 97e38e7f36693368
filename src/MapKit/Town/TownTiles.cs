using System.Numerics;

namespace MapKit;

/// <summary>
/// A friendly town that covers the whole Earth and needs no network: the same place looks the same every time.
/// It gives the same kind of tiles as a surveyed source.
/// </summary>
public sealed class TownTiles : ITileSource
{
    /// <summary>What the land may shift a point of the town plan.</summary>
    private const double Bending = 95;

    public string Credit => "";

    public TilePiece? Read(TileId tile)
    {
        if (tile.Y is < 0 or >= GridPoint.TilesAround)
            return null;
        var canvas = new TownCanvas(tile);
        DrawRivers(canvas);
        long west = FirstLine(canvas.West);
        long east = LastLine(canvas.West);
        long north = FirstLine(canvas.North);
        long south = LastLine(canvas.North);
        for (long column = west; column < east; column++)
        {
            for (long row = north; row < south; row++)
                TownBlocks.Draw(canvas, column, row);
        }

        for (long line = west; line <= east; line++)
            TownStreets.Draw(canvas, TownPlan.Way.NorthSouth, line, north, south);
        for (long line = north; line <= south; line++)
            TownStreets.Draw(canvas, TownPlan.Way.WestEast, line, west, east);
        return new(canvas.Finish(), TileSchema.Town);
    }

    public void Dispose()
    {
    }

    private static long FirstLine(double start) => (long)Math.Floor((start - Bending) / TownPlan.Spacing) - 1;

    private static long LastLine(double start) => (long)Math.Ceiling((start + GridPoint.TileEdge + Bending) / TownPlan.Spacing) + 1;

    private static void DrawRivers(TownCanvas canvas)
    {
        const int Steps = 30;
        foreach (long river in TownGround.RiversNear(canvas.West, canvas.West + GridPoint.TileEdge))
        {
            var water = new List<Vector2>();
            var bank = new List<Vector2>();
            for (int side = -1; side <= 1; side += 2)
            {
                for (int i = -2; i <= Steps + 2; i++)
                {
                    // Down the western bank and up the eastern one, at the same latitudes in every tile.
                    double y = canvas.North + ((side < 0 ? i : Steps - i) * GridPoint.TileEdge / Steps);
                    var (middle, half, slant) = TownGround.River(river, y);
                    water.Add(canvas.PlaceOnLand(middle + (side * half * slant), y));
                    bank.Add(canvas.PlaceOnLand(middle + (side * (half + TownGround.BankWidth) * slant), y));
                }
            }

            canvas.Area("landuse", StableHash.Of(river, 1), bank, "grass");
            canvas.Area("water", StableHash.Of(river, 2), water, "river");
        }
    }
}
