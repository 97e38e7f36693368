using System.Collections;
using System.Numerics;

namespace MapKit;

/// <summary>
/// What a tile knows of the ground: where somebody has room to stand, clear of houses, trees, water and carriageways, and where houses, trees and lamps
/// are. It knows a little beyond its edges, because its houses stand over them.
/// </summary>
public sealed class OpenGround
{
    /// <summary>Metres beyond a tile's edges that it knows.</summary>
    public const float Overhang = GroundMask.Border * GroundMask.CellSize;

    private const int SpotsPerEdge = 256;
    private const float Spot = (float)(GridPoint.TileEdge / SpotsPerEdge);
    private const int Border = GroundMask.Border * SpotsPerEdge / GroundMask.CellsPerEdge;
    private const int Size = SpotsPerEdge + (2 * Border);

    /// <summary>Cells of the mask that have to be clear on all sides.</summary>
    private const int Room = 2;

    private const Cover Obstacles = Cover.House | Cover.Tree | Cover.Hedge | Cover.Lamp | Cover.Water | Cover.Carriageway;

    private readonly BitArray taken = new(Size * Size);
    private readonly BitArray houses = new(Size * Size);
    private readonly BitArray treesAndLamps = new(Size * Size);

    internal OpenGround(GroundMask ground)
    {
        for (int i = 0; i < taken.Length; i++)
        {
            var place = new Vector2((i % Size) - Border + 0.5f, (i / Size) - Border + 0.5f) * Spot;
            taken[i] = (ground.Around(place, Room) & Obstacles) != 0;
            houses[i] = (ground.Around(place, 0) & Cover.House) != 0;
            treesAndLamps[i] = (ground.Around(place, 0) & (Cover.Tree | Cover.Lamp)) != 0;
        }
    }

    /// <param name="east">As a share of the tile's edge, from its north-west corner.</param>
    /// <param name="south">The same to the south.</param>
    public bool IsTaken(double east, double south) => Find(taken, east, south);

    public bool IsHouse(double east, double south) => Find(houses, east, south);

    public bool IsTreeOrLamp(double east, double south) => Find(treesAndLamps, east, south);

    private static bool Find(BitArray spots, double east, double south)
    {
        int column = (int)Math.Floor(east * SpotsPerEdge) + Border, row = (int)Math.Floor(south * SpotsPerEdge) + Border;
        return column >= 0 && row >= 0 && column < Size && row < Size && spots[(row * Size) + column];
    }
}
