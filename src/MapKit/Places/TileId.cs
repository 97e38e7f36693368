namespace MapKit;

/// <summary>One square of the world's tile grid; a level has 2^level squares in each direction, row 0 in the north.</summary>
public readonly record struct TileId(int Level, int X, int Y)
{
    public TileId Parent(int levels) => new(Level - levels, X >> levels, Y >> levels);

    /// <summary>The neighbour so many squares away. East of the last column comes the first one again.</summary>
    public TileId Neighbour(int east, int south) => new(Level, (X + east) & ((1 << Level) - 1), Y + south);
}
