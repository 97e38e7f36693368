using System.Numerics;
using ContentTool.Arenas.Building;
using ContentTool.Models.Definitions;

namespace ContentTool.Arenas;

/// <content>All that is cut from stone, crystal and cloth.</content>
public sealed partial class ArenaBuilder
{
    private const int StonesOfArch = 11;
    private const int StonesOfPillar = 5;

    /// <summary>Stone with moss, sand or snow where it looks up.</summary>
    /// <param name="moss">From this steepness on it is covered; above 1 never.</param>
    private void AddStone(SceneryMesh mesh, in Matrix4x4 place, Tint tint, float moss = 0.55f, Vector3? foot = null,
        SceneryCollector? to = null) =>
        (to ?? solid).Add(mesh, place, (i, p, normal) =>
        {
            var colour = tint.Low * (0.90f + 0.16f * Chance.Cloud(p.X * 1.7f + p.Y * 1.1f, p.Z * 1.7f + p.Y * 0.6f));
            if (foot is { } dark)
                colour = Vector3.Lerp(dark, colour, mesh.Rise(i));
            if (moss < 1)
            {
                float covered = Chance.Smooth(moss, moss + 0.22f, normal.Y + 0.3f * (Chance.Cloud(p.X * 2.2f, p.Z * 2.2f) - 0.5f));
                colour = Vector3.Lerp(colour, tint.High * (0.92f + 0.16f * Chance.Cloud(p.X * 3, p.Z * 3)), covered);
            }

            return new SceneryVertex(p, normal, colour, 0.62f + 0.38f * Chance.Smooth(-0.02f, 0.35f, mesh.Rise(i)));
        });

    private void AddRock(Spot spot, Tint tint, float flat)
    {
        var size = new Vector3(1, flat, 0.85f);
        var mesh = new Solid(13).Cuts(17, spot.Seed, 0.62f, 0.95f, size).Mesh(spot.Size > 0.3f ? 7 : 3, size);
        AddStone(mesh, (spot with { Place = spot.Place + new Vector3(0, spot.Size * flat * 0.28f, 0) }).ToWorld, tint,
            to: spot.Size > 0.12f ? solid : far);
    }

    /// <summary>A flat stone to walk on.</summary>
    private void AddStep(Spot spot, Tint tint)
    {
        var mesh = new Solid(15).Prism(7, 1, 0.25f, 0.7f, spot.Seed).Mesh(6, new Vector3(1, 0.4f, 0.85f));
        AddStone(mesh, spot.ToWorld, tint, 0.4f, to: far);
    }

    private void AddBlock(Spot spot, Tint tint, Vector3 half, Vector3 turn)
    {
        var place = Matrix4x4.CreateFromYawPitchRoll(turn.Y * ToRadians, turn.X * ToRadians, turn.Z * ToRadians) * spot.ToWorld;
        AddStone(new Solid(16).Box(half.X, half.Y, half.Z).Mesh(8, half), place, tint, 0.6f);
    }

    /// <summary>A base, drums that are never quite in line, and a cap or a slanted break.</summary>
    private void AddColumn(Spot spot, Tint tint, int drums, bool hasCap)
    {
        float radius = spot.Size, height = radius * 0.6f;
        void Slab(float half, float y) => AddStone(
            new Solid(16).Box(radius * half, radius * 0.3f, radius * half).Mesh(7, new Vector3(half, 0.3f, half)),
            Matrix4x4.CreateRotationY(spot.Yaw) * Matrix4x4.CreateTranslation(spot.Place + new Vector3(0, y, 0)), tint);
        Slab(1.5f, radius * 0.3f);
        for (int i = 0; i < drums; i++)
        {
            bool isBroken = i == drums - 1 && !hasCap;
            float tall = radius * (0.85f + 0.25f * Chance.At(spot.Seed, i)), aside = 0.05f * radius * (Chance.At(spot.Seed * 3, i) - 0.5f);
            var drum = new Solid(18).Prism(10, radius * (1 - 0.02f * i), isBroken ? null : tall / 2, tall / 2);
            if (isBroken)
                drum.Plane(new Vector3(0.45f * MathF.Cos(spot.Seed), 1, 0.45f * MathF.Sin(spot.Seed)), tall * 0.42f);
            var place = Matrix4x4.CreateRotationY(Chance.At(i, spot.Seed) * 6)
                * Matrix4x4.CreateTranslation(spot.Place + new Vector3(aside, height + tall / 2, aside));
            AddStone(drum.Mesh(7, new Vector3(1, tall / radius / 2, 1)), place, tint, isBroken ? 0.5f : 0.9f);
            height += tall * 0.97f;
        }

        if (hasCap)
            Slab(1.45f, height + radius * 0.28f);
    }

    /// <param name="opening">Half its width, the height of the pillars, their thickness.</param>
    /// <param name="stones">From and to which of its 11 stones the bow still stands.</param>
    private void AddArch(Spot spot, Tint tint, float[] opening, float[] stones)
    {
        var (half, height, thick) = (opening[0], opening[1], opening[2]);
        var turn = Matrix4x4.CreateRotationY(spot.Yaw) * Matrix4x4.CreateTranslation(spot.Place);
        foreach (int side in new[] { -1, 1 })
        {
            bool isRuin = side == 1 ? stones[0] > 0 : stones[1] < StonesOfArch;
            for (int i = 0; i < (isRuin ? StonesOfPillar - 2 : StonesOfPillar); i++)
            {
                float tall = height / StonesOfPillar;
                var mesh = new Solid(18).Box(thick * (0.52f + 0.04f * Chance.At(i, side)), tall * 0.49f, thick * 0.55f).Mesh(6,
                    new Vector3(thick / 2, tall / 2, thick / 2));
                var place = Matrix4x4.CreateRotationY(0.06f * (Chance.At(i * 3, side) - 0.5f))
                    * Matrix4x4.CreateTranslation(side * half, tall * (i + 0.5f), 0) * turn;
                AddStone(mesh, place, tint, i == 0 ? 0.7f : 0.9f);
            }
        }

        for (int i = (int)stones[0]; i < (int)stones[1]; i++)
        {
            float angle = MathF.PI * (i + 0.5f) / StonesOfArch;
            var mesh = new Solid(18).Box(thick * 0.52f, half * MathF.PI / StonesOfArch * 0.53f, thick * 0.57f).Mesh(6,
                new Vector3(0.5f, 0.4f, 0.5f));
            var place = Matrix4x4.CreateRotationZ(angle) * Matrix4x4.CreateTranslation(MathF.Cos(angle) * half,
                height + MathF.Sin(angle) * half, 0) * turn;
            AddStone(mesh, place, tint, 0.45f);
        }
    }

    /// <summary>One tall shaft and others that lean away from it.</summary>
    private void AddCrystals(Spot spot, Tint tint, int shafts)
    {
        for (int i = 0; i < shafts; i++)
        {
            float around = i == 0 ? 0 : spot.Seed + i * 2.4f, lean = i == 0 ? 0.06f : 0.32f + 0.25f * Chance.At(spot.Seed, i * 7);
            float share = i == 0 ? 1 : 0.35f + 0.35f * Chance.At(spot.Seed * 3, i), radius = 0.2f * share, height = 1.25f * share;
            var shaft = new Solid(46).Prism(6, radius, null, 0.1f, spot.Seed);
            for (int side = 0; side < 6; side++)
            {
                var (sin, cos) = MathF.SinCos(spot.Seed + side * MathF.Tau / 6);
                var normal = Vector3.Normalize(new Vector3(cos, 0.42f, sin));
                shaft.Plane(normal, normal.Y * height * (0.93f + 0.09f * Chance.At(side, i + spot.Seed)));
            }

            var mesh = shaft.Facets();
            var aside = i == 0 ? Vector3.Zero : new Vector3(MathF.Cos(around), 0, -MathF.Sin(around)) * (0.16f * spot.Size);
            var place = Matrix4x4.CreateScale(spot.Size) * Matrix4x4.CreateRotationZ(-lean) * Matrix4x4.CreateRotationY(around)
                * Matrix4x4.CreateTranslation(spot.Place + aside);
            solid.Add(mesh, place, (v, p, normal) =>
            {
                // Each face has a light of its own.
                float face = 0.80f + 0.34f * Chance.At((int)MathF.Round(normal.X * 6) * 7 + (int)MathF.Round(normal.Z * 6),
                    (int)MathF.Round(normal.Y * 4));
                return new SceneryVertex(p, normal, Vector3.Lerp(tint.Low * face, tint.High, Chance.Smooth(0.25f, 1.05f, mesh.Rise(v))),
                    Glow: 0.85f);
            });
        }
    }

    /// <summary>A piece of land that hangs in the air.</summary>
    private void AddIsland(Spot spot, Tint tint, Tint? crystals)
    {
        int seed = spot.Seed;
        for (int part = 0; part < 3; part++)
        {
            float share = part == 0 ? 1 : part == 1 ? 0.62f : 0.4f;
            var aside = part == 0 ? Vector3.Zero : new Vector3((part == 1 ? 0.42f : -0.48f) * (seed % 2 == 0 ? 1 : -1),
                -0.1f - 0.05f * part, 0.12f * part) * spot.Size;
            var land = new Solid(26).Plane(Vector3.UnitY, 0.1f);
            for (int i = 0; i < 7; i++)
            {
                float around = seed + part + i * MathF.Tau / 7;
                land.Plane(new Vector3(MathF.Cos(around), -0.28f - 0.5f * Chance.At(i, seed + part), MathF.Sin(around)),
                    0.6f + 0.14f * Chance.At(i * 3, seed));
                land.Plane(new Vector3(MathF.Cos(around + 0.45f), -1.3f - 0.9f * Chance.At(i * 5, seed + part),
                    MathF.Sin(around + 0.45f)), 0.62f + 0.16f * Chance.At(i * 7, seed));
            }

            var place = (spot with { Place = spot.Place + aside, Size = spot.Size * share, Yaw = seed + part }).ToWorld;
            AddStone(land.Facets(), place, tint, 0.5f, tint.Low * 0.5f, far);
        }

        if (crystals is { } glass)
            AddCrystals(spot with { Place = spot.Place + new Vector3(0.1f, 0.1f, 0) * spot.Size, Size = spot.Size * 0.62f }, glass, 4);
    }

    /// <summary><c>hexes slab at x z reach radius</c>: a floor of six-sided slabs, some missing, some sunk.</summary>
    private void AddHexes(DefinitionLine line)
    {
        var (side, top) = (tints[line.Subject], tints[line.Subject + "Top"]);
        float[] at = line.Numbers("at");
        float reach = line.Number("reach", 5);
        var mesh = new Solid(24).Prism(6, 0.545f, 0.12f, 0.2f, MathF.PI / 6).Mesh(6, new Vector3(0.55f, 0.16f, 0.55f));
        for (int row = -7; row <= 7; row++)
        {
            for (int column = -7; column <= 7; column++)
            {
                var aside = new Vector2((column + (row & 1) * 0.5f) * 1.22f, row * 1.06f);
                float chance = Chance.At(column, row), distance = aside.Length();
                if (distance > reach + 1.2f * Chance.At(row, column * 7) || (distance > reach / 2 && chance < 0.3f))
                    continue;
                var place = Matrix4x4.CreateRotationX(0.03f * (chance - 0.5f))
                    * Matrix4x4.CreateTranslation(at[0] + aside.X, -0.055f + 0.05f * chance, at[1] + aside.Y);
                AddStone(mesh, place, new Tint(Vector3.Lerp(side.Low, side.High, chance), Vector3.Lerp(top.Low, top.High, chance)), 0.5f,
                    to: far);
            }
        }
    }

    /// <summary>
    /// <c>ring slab at x z radius r stones n depth half</c>: one row of a round pavement; its stones take turns in colour.
    /// </summary>
    private void AddRing(DefinitionLine line)
    {
        var colours = tints[line.Subject];
        float[] at = line.Numbers("at");
        float radius = line.Number("radius", 1), half = line.Number("depth", 0.45f), gaps = line.Number("gaps", 0),
            shift = line.Number("shift", 0);
        int stones = (int)line.Number("stones", 12);
        float side = MathF.PI / stones, width = MathF.PI * radius / stones * 0.955f;
        var slab = new Solid(26)
            .Plane(Vector3.UnitY, 0.12f).Plane(-Vector3.UnitY, 0.12f).Plane(Vector3.UnitZ, half).Plane(-Vector3.UnitZ, half)
            .Plane(new Vector3(MathF.Cos(side), 0, -MathF.Sin(side)), width * MathF.Cos(side))
            .Plane(new Vector3(-MathF.Cos(side), 0, -MathF.Sin(side)), width * MathF.Cos(side));
        var mesh = slab.Mesh(5, new Vector3(width, 0.14f, half));
        for (int i = 0; i < stones; i++)
        {
            float chance = Chance.At(i, (int)(radius * 100)), angle = (i + shift) * MathF.Tau / stones;
            if (chance < gaps)
                continue;
            var place = Matrix4x4.CreateRotationY(angle)
                * Matrix4x4.CreateTranslation(at[0] + MathF.Sin(angle) * radius, -0.075f + 0.018f * Chance.At(i, 5),
                    at[1] + MathF.Cos(angle) * radius);
            var colour = (i % 2 == 0 ? colours.Low : colours.High) * (0.95f + 0.09f * chance);
            AddStone(mesh, place, new Tint(colour * 0.86f, colour), 0.5f, to: far);
        }
    }

    /// <summary>A cloth with a border and a lozenge, hung from a pole.</summary>
    private void AddBanner(Spot spot, Tint tint)
    {
        const int Columns = 6, Rows = 9;
        float height = spot.Size, length = height * 0.58f;
        var turn = Matrix4x4.CreateRotationY(spot.Yaw) * Matrix4x4.CreateTranslation(spot.Place);
        var wood = new Tint(new Vector3(0.6f, 0.41f, 0.27f), default);
        AddStone(new Solid(14).Prism(7, 0.06f, height / 2, height / 2).Mesh(6, new Vector3(0.05f, height / 2, 0.05f)),
            Matrix4x4.CreateTranslation(0, height / 2, 0) * turn, wood, 2);
        AddStone(new Solid(14).Box(0.62f, 0.045f, 0.045f).Mesh(5, new Vector3(0.6f, 0.05f, 0.05f)),
            Matrix4x4.CreateTranslation(0, height * 0.93f, 0) * turn, new Tint(tint.High, default), 2);
        int first = -1;
        for (int i = 0; i < (Columns + 1) * (Rows + 1); i++)
        {
            float u = i % (Columns + 1) / (float)Columns * 2 - 1, v = i / (Columns + 1) / (float)Rows;
            float tip = v == 1 ? 0.22f * (1 - MathF.Abs(u)) : 0;
            var place = new Vector3(u * 0.52f, height * 0.92f - v * length - tip, -0.08f - 0.06f * MathF.Sin(v * 5 + u * 2));
            bool isTrim = MathF.Abs(u) > 0.7f || v > 0.88f || MathF.Abs(u) * 1.3f + MathF.Abs(v - 0.45f) * 2.4f < 0.55f;
            int vertex = thin.Add(new SceneryVertex(
                Vector3.Transform(place, turn), Vector3.TransformNormal(
                Vector3.Normalize(new Vector3(0.25f * MathF.Cos(v * 5 + u * 2), 0.2f, -1)), turn), isTrim ? tint.High : tint.Low,
                Sway: v * 0.8f));
            first = first < 0 ? vertex : first;
        }

        for (int row = 0; row < Rows; row++)
        {
            for (int column = 0; column < Columns; column++)
            {
                int corner = first + row * (Columns + 1) + column;
                thin.Triangle(corner, corner + 1, corner + Columns + 1);
                thin.Triangle(corner + 1, corner + Columns + 1, corner + Columns + 2);
            }
        }
    }
}
