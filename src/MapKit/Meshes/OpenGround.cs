using System.Collections;
using System.Numerics;

namespace MapKit;

/// <summary>Where in a tile somebody has room to stand: clear of houses, trees, water and carriageways.</summary>
public sealed class OpenGround
{
    private const int SpotsPerEdge = 256;
    private const float Spot = (float)(GridPoint.TileEdge / SpotsPerEdge);

    /// <summary>Cells of the mask that have to be clear on all sides.</summary>
    private const int Room = 2;

    private const Cover Obstacles = Cover.House | Cover.Tree | Cover.Water | Cover.Carriageway;

    private readonly BitArray spots = new(SpotsPerEdge * SpotsPerEdge);

    internal OpenGround(GroundMask ground)
    {
        for (int i = 0; i < spots.Length; i++)
        {
            var place = new Vector2((i % SpotsPerEdge) + 0.5f, (i / SpotsPerEdge) + 0.5f) * Spot;
            spots[i] = (ground.Around(place, Room) & Obstacles) == 0;
        }
    }

    /// <param name="east">As a share of the tile's edge, from its north-west corner.</param>
    /// <param name="south">The same to the south.</param>
    public bool HasRoom(double east, double south) => spots[((int)(south * SpotsPerEdge) * SpotsPerEdge) + (int)(east * SpotsPerEdge)];
}
