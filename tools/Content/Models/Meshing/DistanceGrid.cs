/*
 * Samples a part's signed distance over a box of grid corners, in which SurfaceNets looks for
 * changes of sign. The constructor fits the box round the shapes that don't cut, adds a margin and
 * fills it block by block through Fill. Values lie in one array, x running fastest, then y, then
 * z; Index gives a corner's place in it and checks no range.
 */
using System.Numerics;
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Meshing;

/// <summary>The distance to a part's surface at the corners of a grid around it.</summary>
public sealed class DistanceGrid
{
    private const int Block = 4;

    private readonly Vector3 low;
    private readonly float[] values;

    public DistanceGrid(Part part)
    {
        Cell = part.Cell;
        var solid = part.Shapes.Where(x => !x.Cuts).ToList();
        var margin = new Vector3(Cell * 2.5f + part.Blend * 0.3f);
        low = solid.Aggregate(new Vector3(Part.Far), (v, x) => Vector3.Min(v, x.Centre - new Vector3(x.Reach))) - margin;
        var size = (solid.Aggregate(new Vector3(-Part.Far), (v, x) => Vector3.Max(v, x.Centre + new Vector3(x.Reach))) + margin - low) / Cell;
        // The fraction is cut off and two added: a size of 10.4 cells gives 12 corners, whose 11
        // cells cover it.
        Width = (int)size.X + 2;
        Height = (int)size.Y + 2;
        Depth = (int)size.Z + 2;
        values = new float[Width * Height * Depth];
        for (int z = 0; z < Depth; z += Block)
        {
            for (int y = 0; y < Height; y += Block)
            {
                for (int x = 0; x < Width; x += Block)
                    Fill(part, x, y, z);
            }
        }
    }

    public float Cell { get; }

    public int Width { get; }

    public int Height { get; }

    public int Depth { get; }

    public int Count => values.Length;

    public float this[int index] => values[index];

    public int Index(int x, int y, int z) => (z * Height + y) * Width + x;

    public Vector3 Corner(int x, int y, int z) => low + new Vector3(x, y, z) * Cell;

    /// <summary>Most blocks lie far from the surface: there one distance does for all.</summary>
    private void Fill(Part part, int x0, int y0, int z0)
    {
        float middle = part.Distance(low + new Vector3(x0 + Block / 2, y0 + Block / 2, z0 + Block / 2) * Cell);
        // Corners lie at most 3.5 cells from the block's middle and the limit is above 7.6 cells,
        // so with true distances the surface can't reach a far block. Its values are then right in
        // sign, but only rough in size.
        bool far = MathF.Abs(middle) > Cell * Block * 1.9f + part.Blend * 0.4f + 0.01f;
        for (int z = z0; z < Math.Min(Depth, z0 + Block); z++)
        {
            for (int y = y0; y < Math.Min(Height, y0 + Block); y++)
            {
                for (int x = x0; x < Math.Min(Width, x0 + Block); x++)
                    values[Index(x, y, z)] = far ? middle : part.Distance(Corner(x, y, z));
            }
        }
    }
}
