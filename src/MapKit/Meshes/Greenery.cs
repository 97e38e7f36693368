using System.Numerics;

namespace MapKit;

/// <summary>Plants trees: scattered over parks, gardens and woods, and in rows along main streets.</summary>
internal sealed class Greenery(TileMesh mesh, GroundMask ground, TileId tile)
{
    private const int TreesPerEdge = 94;
    private const float Spacing = TileShapes.Edge / TreesPerEdge;

    /// <summary>Of the crown of a tree of size 1.</summary>
    private const float CrownRadius = 1.9f;

    private const float HighestLeaf = 6;

    private readonly List<(Vector2 Place, float Size)> trees = [];

    /// <summary>To be called when all trees stand: until then they may crowd.</summary>
    public void Mark()
    {
        foreach (var (place, size) in trees)
            ground.MarkSpot(place, size * CrownRadius, Cover.Tree);
    }

    public void Scatter()
    {
        for (int row = 0; row < TreesPerEdge; row++)
        {
            for (int column = 0; column < TreesPerEdge; column++)
            {
                uint luck = StableHash.Of(((long)tile.X * TreesPerEdge) + column, ((long)tile.Y * TreesPerEdge) + row, 3);
                var place = new Vector2(column + 0.15f + (0.7f * (luck & 1023) / 1023f), row + 0.15f + (0.7f * ((luck >> 10) & 1023) / 1023f)) * Spacing;
                var cover = ground.Around(place, 0);
                uint chance = (cover & Cover.Wood) != 0 ? 85u : (cover & Cover.Park) != 0 ? 24u : (cover & Cover.Garden) != 0 ? 11u : 0;
                uint roll = (luck >> 20) % 100;
                if (roll < chance && (ground.Around(place, 2) & ~Cover.Green) == 0)
                    Plant(place, StableHash.Of(luck, 5), mayBeFir: true);
                else if (chance > 0 && roll >= 88 && (ground.Around(place, 1) & ~Cover.Green) == 0)
                    Bush(place, StableHash.Of(luck, 6));
            }
        }
    }

    public void Line(IEnumerable<Vector2> places)
    {
        foreach (var place in places)
        {
            if (place.X < 0 || place.Y < 0 || place.X >= TileShapes.Edge || place.Y >= TileShapes.Edge)
                continue;
            uint luck = StableHash.Of(Global(tile.X, place.X), Global(tile.Y, place.Y), 4);
            var near = ground.Around(place, 1);
            if (luck % 10 >= 3 && (near & (Cover.House | Cover.Lamp)) == 0 && (ground.Around(place, 0) & (Cover.Carriageway | Cover.Water)) == 0)
                Plant(place, luck, mayBeFir: false);
        }
    }

    private static long Global(int tile, float metres) => (long)Math.Round((tile * GridPoint.TileEdge) + metres);

    private void Bush(Vector2 place, uint luck)
    {
        float size = 0.45f + ((luck & 255) / 255f * 0.4f);
        var leaf = (luck >> 8) % 3 == 0 ? Swatch.Blossom : Swatch.Leaf + (byte)((luck >> 8) % 3);
        var middle = Solids.At(place, size * 0.5f);
        var radius = new Vector3(1.2f, 0.9f, 1.2f) * size;
        Solids.Ball(mesh.Room(MeshLayer.Trees, 40), middle, radius, leaf, 6, 4, Surface.Leaves, (byte)(luck >> 16));
        Solids.Ball(mesh.Room(MeshLayer.FarTrees, 12), middle, radius, leaf, 4, 2, Surface.Leaves, (byte)(luck >> 16));
    }

    private void Plant(Vector2 place, uint luck, bool mayBeFir)
    {
        float size = 0.8f + ((luck & 255) / 255f * 0.7f);
        trees.Add((place, size));
        byte seed = (byte)(luck >> 16);
        bool isFir = mayBeFir && (luck >> 20) % 5 == 0;
        var leaf = isFir ? Swatch.Fir : (luck >> 8) % 16 == 0 ? Swatch.Blossom : Swatch.Leaf + (byte)((luck >> 8) % 3);
        var near = mesh.Room(MeshLayer.Trees, 80);
        var far = mesh.Room(MeshLayer.FarTrees, 40);
        int firstNear = near.VertexCount, firstFar = far.VertexCount;
        if (isFir)
        {
            for (int i = 0; i < 2; i++)
                Solids.Cone(near, Solids.At(place, (1.2f + (i * 1.9f)) * size), (1.75f - (i * 0.5f)) * size, 3.1f * size, Swatch.Fir, 7, Surface.Leaves, seed);
            Solids.Cone(far, Solids.At(place, 1.2f * size), 1.75f * size, 5 * size, Swatch.Fir, 5, Surface.Leaves, seed);
        }
        else
        {
            Solids.Ball(near, Solids.At(place, 3.5f * size), new Vector3(CrownRadius, 2, CrownRadius) * size, leaf, 9, 5, Surface.Leaves, seed);
            Solids.Ball(far, Solids.At(place, 3.5f * size), new Vector3(CrownRadius * 1.05f, 2.1f, CrownRadius * 1.05f) * size, leaf, 6, 3, Surface.Leaves, seed);
        }

        // After the crown, whose top tells both layers the same block.
        foreach (var part in new[] { near, far })
            Solids.Pole(part, place, 0.32f * size, 2 * size, Swatch.Trunk, 200);
        mesh.Obstacles.Add(new(
            new(place, Vector2.UnitX, new Vector2(CrownRadius * size)),
            HighestLeaf * size,
            new(near, firstNear, near.VertexCount - firstNear),
            new(far, firstFar, far.VertexCount - firstFar)));
    }
}
