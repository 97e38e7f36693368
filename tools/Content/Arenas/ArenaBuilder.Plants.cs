using System.Numerics;
using ContentTool.Arenas.Building;
using ContentTool.Models.Definitions;

namespace ContentTool.Arenas;

/// <content>All that grows, and clouds.</content>
public sealed partial class ArenaBuilder
{
    private const float FinestGrass = 9;

    private void AddPlant(string name, Spot spot, Tint tint, float sway, bool isFar)
    {
        var parts = plants(name);
        float top = parts.Max(x => x.Mesh.Highest);
        var (place, to) = (spot.ToWorld, isFar ? far : solid);
        foreach (var part in parts)
        {
            var mesh = isFar ? part.FarMesh : part.Mesh;
            SceneryVertex Paint(int i, Vector3 p, Vector3 normal)
            {
                float rise = Math.Max(0, mesh.Positions[i].Y / top);
                var mask = mesh.Paint[i];
                var colour = (part.TakesTint ? tint.Low : part.Colours[0]) * (0.86f + 0.18f * rise);
                colour = Vector3.Lerp(colour, part.TakesTint ? tint.High : part.Colours[3], mask.Z);
                colour = mask.X > 0 ? part.Colours[1] : mask.Y > 0 ? part.Colours[2] : colour;
                if (part.IsFoliage)
                    colour *= 0.92f + 0.16f * Chance.Cloud(p.X * 2.3f + p.Y * 1.7f, p.Z * 2.3f + p.Y);
                return new SceneryVertex(p, normal, colour, mesh.Shade[i] * (0.75f + 0.25f * Chance.Smooth(0, 0.3f, rise)),
                    sway * rise * rise, part.Glows ? 2 : 0);
            }

            to.Add(mesh, place, Paint);
            if (part.IsFoliage && !isFar)
                AddLeaves(mesh, place, spot.Size, Paint);
        }
    }

    /// <summary>Small leaves that break the smooth edge of a crown: the difference between plastic and a tree.</summary>
    private void AddLeaves(SceneryMesh crown, in Matrix4x4 place, float size, Func<int, Vector3, Vector3, SceneryVertex> paint)
    {
        float wide = crown.Highest - crown.Lowest;
        int count = (int)(120 * wide);
        for (int leaf = 0; leaf < count; leaf++)
        {
            int i = luck.Next(crown.Positions.Length);
            if (crown.Rise(i) < 0.12f)
                continue;
            var normal = Vector3.Normalize(Vector3.TransformNormal(crown.Normals[i], place));
            var own = paint(i, Vector3.Transform(crown.Positions[i], place), normal);
            own = own with { Color = own.Color * (leaf % 3 == 0 ? 0.9f : 1.07f) };
            float length = (0.055f + 0.028f * wide) * size * Between(0.9f, 1.5f);
            var along =
                Vector3.Normalize(normal * 0.75f - Vector3.UnitY * 0.55f + new Vector3(Between(-0.8f, 0.8f), Between(-0.3f, 0.3f),
                Between(-0.8f, 0.8f)));
            var across = Vector3.Normalize(Vector3.Cross(along, normal)) * (length * 0.4f);
            var root = own.Position - normal * (length * 0.25f);
            SceneryVertex At(Vector3 place, float sway) => own with { Position = place, Sway = sway };
            int a = thin.Add(At(root, 0)), b = thin.Add(At(root + along * (length / 2) + across, 0.2f));
            int c = thin.Add(At(root + along * (length / 2) - across, 0.2f)), d = thin.Add(At(root + along * length, 0.3f));
            thin.Triangle(a, b, c);
            thin.Triangle(b, c, d);
        }
    }

    /// <summary>
    /// <c>grass lush #tip count 5000 within ... tall low high</c>: tufts that have the ground's colour at their roots, so they melt into
    /// it. With "patchy" they keep to clouds of that density; "clear x z radius" leaves a place free.
    /// </summary>
    private void AddGrass(DefinitionLine line)
    {
        var tip = line.Colours("", 1)[0];
        float[] within = line.Numbers("within"), tall = line.Numbers("tall"), clear = line.Has("clear") ? line.Numbers("clear") : [0, 0, 0];
        float patchy = line.Number("patchy", 0), crowding = line.Number("crowding", 1.15f);
        int count = (int)line.Number("count", 1000);
        for (int tuft = 0; tuft < count; tuft++)
        {
            var place = Anywhere(within, crowding);
            float onPath = Terrain.OnPath(place.X, place.Y), cloud = Chance.Cloud(place.X * 0.33f + 9, place.Y * 0.33f);
            if (onPath > -0.02f || cloud < patchy || Vector2.Distance(place, new Vector2(clear[0], clear[1])) < clear[2]
                || Terrain.Height(place.X, place.Y) < -0.5f)
                continue;
            float height = onPath > -0.12f ? tall[0] : float.Lerp(tall[0], tall[1],
                Chance.Smooth(0.3f, 0.75f, Chance.Cloud(place.X * 0.8f, place.Y * 0.8f)));
            AddTuft(new Vector3(place.X, Terrain.Height(place.X, place.Y), place.Y), height, tip, place.Length() < FinestGrass);
        }
    }

    private void AddTuft(Vector3 place, float height, Vector3 tip, bool isFine)
    {
        var root = Terrain.Colour(place.X, place.Z);
        for (int blade = luck.Next(2); blade < 4; blade++)
        {
            float tall = height * Between(0.6f, 1.15f), lean = Between(0, MathF.Tau), half = 0.022f + 0.05f * height;
            var foot = place + new Vector3(Between(-0.08f, 0.08f), -0.01f, Between(-0.08f, 0.08f));
            var bend = new Vector3(MathF.Cos(lean), 0, MathF.Sin(lean)) * (tall * 0.38f);
            var side = new Vector3(1, 0, Between(-0.5f, 0.5f)) * half;
            var normal = Vector3.Normalize(new Vector3(bend.X * 0.6f, 1, bend.Z * 0.6f - 0.25f));
            int a = thin.Add(new SceneryVertex(foot - side, normal, root * 0.88f, 0.8f)),
                b = thin.Add(new SceneryVertex(foot + side, normal, root * 0.88f, 0.8f));
            if (isFine)
            {
                var middle = foot + bend * 0.35f + new Vector3(0, tall * 0.6f, 0);
                var colour = Vector3.Lerp(root, tip, 0.3f);
                int c = thin.Add(new SceneryVertex(middle - side * 0.7f, normal, colour, 1, tall * 0.6f)),
                    d = thin.Add(new SceneryVertex(middle + side * 0.7f, normal, colour, 1, tall * 0.6f));
                thin.Triangle(a, b, c);
                thin.Triangle(b, c, d);
                (a, b) = (c, d);
            }

            int top =
                thin.Add(new SceneryVertex(foot + bend + new Vector3(0, tall, 0), normal, Vector3.Lerp(root, tip, Between(0.35f, 0.85f)),
                1, Math.Min(1, tall * 1.4f)));
            thin.Triangle(a, b, top);
        }
    }

    /// <summary><c>flowers meadow #petals... heart #colour count 400 within ... size low high</c>: they stand in patches.</summary>
    private void AddFlowers(DefinitionLine line)
    {
        var petals = line.Colours("", 1);
        var heart = line.Colours("heart", 1)[0];
        float[] within = line.Numbers("within"), sizes = line.Numbers("size");
        int count = (int)line.Number("count", 100);
        for (int i = 0; i < count; i++)
        {
            var place = Anywhere(within);
            if (Terrain.OnPath(place.X, place.Y) > -0.1f || Chance.Cloud(place.X * 0.6f + 4, place.Y * 0.6f) < 0.47f
                || Terrain.Height(place.X, place.Y) < -0.5f)
                continue;
            AddFlower(new Vector3(place.X, Terrain.Height(place.X, place.Y), place.Y), Between(sizes[0], sizes[^1]),
                petals[i % petals.Length], heart, Between(0.16f, 0.34f));
        }
    }

    private void AddFlower(Vector3 place, float size, Vector3 petals, Vector3 heart, float height)
    {
        var stalk = new Vector3(0.31f, 0.6f, 0.24f);
        var normal = Vector3.Normalize(new Vector3(Between(-0.3f, 0.3f), 1, -0.75f));
        var across = Vector3.Normalize(Vector3.Cross(Vector3.UnitX, normal));
        var along = Vector3.Cross(normal, across);
        var top = place + new Vector3(0, height, 0);
        float sway = height * 1.4f;
        Vector3 Round(float angle, float radius, float lift) =>
            top + normal * lift + (across * MathF.Cos(angle) + along * MathF.Sin(angle)) * (radius * size);
        int Point(Vector3 p, Vector3 colour) => thin.Add(new SceneryVertex(p, normal, colour, 1, sway));
        thin.Triangle(
            thin.Add(new SceneryVertex(place - new Vector3(0.012f, 0, 0), -Vector3.UnitZ, stalk)),
            thin.Add(new SceneryVertex(place + new Vector3(0.012f, 0, 0), -Vector3.UnitZ, stalk)),
            thin.Add(new SceneryVertex(top, -Vector3.UnitZ, stalk, 1, sway)));
        int middle = Point(top, petals * 0.86f), center = Point(Round(0, 0, 0.03f), heart);
        for (int i = 0; i < 5; i++)
        {
            float turn = i * MathF.Tau / 5;
            int tip = Point(Round(turn, 1.08f, 0), petals);
            thin.Triangle(middle, Point(Round(turn - 0.52f, 0.8f, 0), petals), tip);
            thin.Triangle(middle, tip, Point(Round(turn + 0.52f, 0.8f, 0), petals));
            thin.Triangle(center, Point(Round(turn, 0.36f, 0.012f), heart), Point(Round(turn + MathF.Tau / 5, 0.36f, 0.012f), heart));
        }
    }
}
