/*
 * Turns a part's distance field into a closed-up triangle mesh. Build samples a DistanceGrid, lets
 * PlaceVertex put one vertex into each cell whose corners differ in sign, draws those vertices on
 * to the surface with Project, and takes the normals there. Connect then joins the vertices of
 * neighbouring cells. The link between the steps is vertexOfCell, which is indexed by a cell's
 * lowest corner and holds a vertex number, or -1 for a cell without one.
 */
using System.Numerics;
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Meshing;

/// <summary>
/// Makes a part's mesh: one vertex in every grid cell that the surface passes, put where the tangent planes at the cell's edges meet,
/// so that edges of boxes stay straight, and then drawn on to the true surface.
/// </summary>
public static class SurfaceNets
{
    private const int EdgeSearchSteps = 4;
    private const int ProjectionSteps = 3;

    public static Surface Build(Part part)
    {
        var grid = new DistanceGrid(part);
        int[] vertexOfCell = new int[grid.Count];
        Array.Fill(vertexOfCell, -1);
        var positions = new List<Vector3>();
        for (int z = 0; z < grid.Depth - 1; z++)
        {
            for (int y = 0; y < grid.Height - 1; y++)
            {
                for (int x = 0; x < grid.Width - 1; x++)
                {
                    if (PlaceVertex(part, grid, x, y, z) is not { } position)
                        continue;
                    vertexOfCell[grid.Index(x, y, z)] = positions.Count;
                    positions.Add(position);
                }
            }
        }

        // Project keeps the order of the vertices, so the numbers in vertexOfCell hold for placed
        // too. Normals come after it, as they must belong to the final places.
        Vector3[] placed = [.. positions.Select(p => Project(part, p, grid.Cell))];
        Vector3[] normals = [.. placed.Select(p => part.Normal(p, MathF.Max(0.004f, grid.Cell * 0.5f)))];
        return new Surface(placed, normals, Connect(grid, vertexOfCell, placed));
    }

    private static Vector3? PlaceVertex(Part part, DistanceGrid grid, int x, int y, int z)
    {
        Span<float> corners = stackalloc float[8];
        int inside = 0;
        for (int i = 0; i < 8; i++)
        {
            // The bits of i choose the corner: bit 0 steps along x, bit 1 along y, bit 2 along z.
            // Corner 5 is thus x + 1, y, z + 1.
            corners[i] = grid[grid.Index(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2))];
            inside += corners[i] < 0 ? 1 : 0;
        }

        // A distance of exactly 0 counts as outside, here and in Connect; both must judge alike,
        // or quads would ask for vertices that were never placed.
        if (inside is 0 or 8)
            return null;
        Span<Vector3> points = stackalloc Vector3[12];
        int count = 0;
        for (int i = 0; i < 8; i++)
        {
            for (int axis = 1; axis < 8; axis <<= 1)
            {
                int j = i | axis;
                // When the bit is already set, j equals i and the edge has been seen from its
                // other end. So each of the 12 edges comes up once, and points can't overflow.
                if (j == i || corners[i] < 0 == corners[j] < 0)
                    continue;
                points[count++] = FindCrossing(
                    part, grid.Corner(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2)), corners[i],
                    grid.Corner(x + (j & 1), y + (j >> 1 & 1), z + (j >> 2)), corners[j], grid.Cell * 0.002f);
            }
        }

        var corner = grid.Corner(x, y, z);
        var slack = new Vector3(grid.Cell * 0.1f);
        // Nearly parallel planes can meet far away; the clamp holds the vertex within its cell and
        // a tenth of a cell around it.
        return Vector3.Clamp(MeetingPoint(part, points[..count], grid.Cell * 0.06f), corner - slack, corner + new Vector3(grid.Cell) + slack);
    }

    /// <summary>Where the surface cuts the edge between two corners, one inside and one outside.</summary>
    private static Vector3 FindCrossing(Part part, Vector3 a, float distanceA, Vector3 b, float distanceB, float exactEnough)
    {
        var point = a;
        for (int step = 0; step < EdgeSearchSteps; step++)
        {
            // Distances 0.01 and -0.03 put the guess a quarter of the way from a to b. The clamp
            // keeps it off both ends, so that each step shortens the stretch.
            point = Vector3.Lerp(a, b, Math.Clamp(distanceA / (distanceA - distanceB), 0.02f, 0.98f));
            float distance = part.Distance(point);
            if (MathF.Abs(distance) < exactEnough)
                break;
            // The point replaces the end on its own side, so the surface stays between a and b.
            if (distance < 0 == distanceA < 0)
                (a, distanceA) = (point, distance);
            else
                (b, distanceB) = (point, distance);
        }

        return point;
    }

    /// <summary>The point nearest to all tangent planes (least squares), drawn a little to the middle of the points.</summary>
    private static Vector3 MeetingPoint(Part part, ReadOnlySpan<Vector3> points, float step)
    {
        const float toMiddle = 0.06f;
        var middle = Vector3.Zero;
        // There is at least one point, as PlaceVertex has left already when all corners lie on one
        // side.
        foreach (var p in points)
            middle += p / points.Length;
        // Starting the diagonal at toMiddle is the pull to the middle, and it keeps the equations
        // solvable on flat ground: four equal normals give a determinant of about 4.06 * 0.06 *
        // 0.06 = 0.0146 instead of 0.
        float xx = toMiddle, yy = toMiddle, zz = toMiddle, xy = 0, xz = 0, yz = 0;
        var right = Vector3.Zero;
        foreach (var p in points)
        {
            var n = part.Normal(p, step);
            xx += n.X * n.X;
            yy += n.Y * n.Y;
            zz += n.Z * n.Z;
            xy += n.X * n.Y;
            xz += n.X * n.Z;
            yz += n.Y * n.Z;
            right += n * Vector3.Dot(n, p - middle);
        }

        // First column of the adjugate of the symmetric matrix; it serves for the determinant and
        // again in the solution below.
        var column = new Vector3(yy * zz - yz * yz, xz * yz - xy * zz, xy * yz - xz * yy);
        float determinant = Vector3.Dot(new Vector3(xx, xy, xz), column);
        if (MathF.Abs(determinant) < 1e-9f)
            return middle;
        return middle + new Vector3(
            Vector3.Dot(column, right),
            column.Y * right.X + (xx * zz - xz * xz) * right.Y + (xy * xz - xx * yz) * right.Z,
            column.Z * right.X + (xy * xz - xx * yz) * right.Y + (xx * yy - xy * xy) * right.Z) / determinant;
    }

    private static Vector3 Project(Part part, Vector3 p, float cell)
    {
        // One step moves at most 0.45 of a cell, so a vertex can't leap over to a distant stretch
        // of surface.
        for (int step = 0; step < ProjectionSteps; step++)
            p -= part.Normal(p, 0.003f) * (Math.Clamp(part.Distance(p), -cell / 2, cell / 2) * 0.9f);
        return p;
    }

    /// <summary>Two triangles for every grid edge that the surface cuts, between the four cells around it.</summary>
    private static int[] Connect(DistanceGrid grid, int[] vertexOfCell, Vector3[] positions)
    {
        var triangles = new List<int>();
        int up = grid.Width, forward = grid.Width * grid.Height;
        // Starts at 1 because the cells around an edge reach one back, and ends early because the
        // edge reaches one ahead.
        for (int z = 1; z < grid.Depth - 1; z++)
        {
            for (int y = 1; y < grid.Height - 1; y++)
            {
                for (int x = 1; x < grid.Width - 1; x++)
                {
                    int i = grid.Index(x, y, z);
                    bool inside = grid[i] < 0;
                    if (inside != grid[i + 1] < 0)
                        AddQuad(i - up - forward, i - forward, i, i - up, inside);
                    if (inside != grid[i + up] < 0)
                        AddQuad(i - 1 - forward, i - 1, i, i - forward, inside);
                    if (inside != grid[i + forward] < 0)
                        AddQuad(i - 1 - up, i - up, i, i - 1, inside);
                }
            }
        }

        return [.. triangles];

        void AddQuad(int cellA, int cellB, int cellC, int cellD, bool inside)
        {
            // Swapping b and d turns the quad round, so it faces from the inside corner to the
            // outside one whichever end of the edge is inside.
            int a = vertexOfCell[cellA], b = vertexOfCell[inside ? cellB : cellD], c = vertexOfCell[cellC], d = vertexOfCell[inside ? cellD : cellB];
            if (a < 0 || b < 0 || c < 0 || d < 0)
                return;
            // Cutting along the shorter diagonal avoids long thin triangles; both ways keep the
            // same turn.
            bool shorter = Vector3.DistanceSquared(positions[a], positions[c]) < Vector3.DistanceSquared(positions[b], positions[d]);
            triangles.AddRange(shorter ? [a, b, c, a, c, d] : [a, b, d, b, c, d]);
        }
    }
}
