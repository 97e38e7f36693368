/*
 * Turns an arena's text into scenery pieces, one line after another. Read sends some kinds
 * straight to their own method; for the rest, Spots works out the places and Add picks the builder
 * by kind. Terrain, tints and random numbers are shared by the lines, so a line can only use
 * ground and tints that stand above it. The shapes gather in four collectors, which Build turns
 * into pieces at the end.
 */
using System.Numerics;
using ContentTool.Arenas.Building;
using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Arenas;

/// <summary>
/// Builds an arena from its description, line by line. The player stands at the origin and looks along z; "tint" names two colours for the
/// lines after it. A thing stands "at" a place (x z, or x y z), or "count" of them stand anyhow "within" a span of degrees and distances
/// from the origin; "size" may be a span too.
/// </summary>
public sealed partial class ArenaBuilder
{
    private const float ToRadians = MathF.PI / 180;

    private readonly SceneryCollector ground = new(SceneryKind.Ground);
    private readonly SceneryCollector solid = new(SceneryKind.Solid);
    private readonly SceneryCollector far = new(SceneryKind.Far);
    private readonly SceneryCollector thin = new(SceneryKind.Thin);

    private readonly Dictionary<string, Tint> tints = new(StringComparer.Ordinal);
    private readonly Func<string, IReadOnlyList<PlantPart>> plants;
    /// <summary>
    /// The fixed seed gives the same arena for the same text. Lines draw from one sequence, so a
    /// line that takes more numbers than before shifts the chance of those after it.
    /// </summary>
    private readonly Random luck = new(7);
    private Terrain? terrain;

    private ArenaBuilder(Func<string, IReadOnlyList<PlantPart>> plants) => this.plants = plants;

    private Terrain Terrain => terrain ?? throw new FormatException("the ground comes first");

    /// <param name="plants">The shapes of a model of <c>content/scenery</c>.</param>
    public static SceneryData Build(string fileName, string text, Func<string, IReadOnlyList<PlantPart>> plants)
    {
        var builder = new ArenaBuilder(plants);
        DefinitionLine.ReadAll(fileName, text.Split('\n'), builder.Read);
        // The ground's vertices are made only now because their shade depends on the path, and
        // path lines come after the ground line.
        builder.terrain?.Build(builder.ground);
        return new SceneryData
        {
            PathColor = builder.terrain?.PathColour ?? default,
            Pieces = [.. new[] { builder.ground, builder.solid, builder.far, builder.thin }.SelectMany(x => x.ToPieces())],
        };
    }

    private void Read(DefinitionLine line)
    {
        switch (line.Kind)
        {
            case "ground":
                terrain = new Terrain(line);
                break;
            case "path":
                Terrain.AddPath(line);
                break;
            case "tint":
                var colours = line.Colours("", 2);
                tints[line.Subject] = new Tint(colours[0], colours[1]);
                break;
            case "grass":
                AddGrass(line);
                break;
            case "flowers":
                AddFlowers(line);
                break;
            case "hexes":
                AddHexes(line);
                break;
            case "ring":
                AddRing(line);
                break;
            default:
                var tint = tints[line.Subject];
                foreach (var spot in Spots(line))
                    Add(line, tint, spot);
                break;
        }
    }

    private void Add(DefinitionLine line, Tint tint, Spot spot)
    {
        switch (line.Kind)
        {
            case "rock":
                AddRock(spot, tint, line.Number("flat", 0.8f));
                break;
            case "step":
                AddStep(spot, tint);
                break;
            case "block":
                AddBlock(spot, tint, line.Vector("half"), line.Vector("turn", Vector3.Zero));
                break;
            case "column":
                AddColumn(spot, tint, (int)line.Number("drums", 4), line.Has("cap"));
                break;
            case "arch":
                AddArch(spot, tint, line.Numbers("opening"), line.Has("stones") ? line.Numbers("stones") : [0, StonesOfArch]);
                break;
            case "crystal":
                AddCrystals(spot, tint, (int)line.Number("shafts", 6));
                break;
            case "island":
                // Unless it is bare, an island also needs the tints "cold" (even seed) and "warm"
                // (odd seed).
                AddIsland(spot, tint, line.Has("bare") ? null : tints[spot.Seed % 2 == 0 ? "cold" : "warm"]);
                break;
            case "banner":
                AddBanner(spot, tint);
                break;
            default:
                AddPlant(line.Kind, spot, tint, line.Number("sway", 0), line.Has("far"));
                break;
        }
    }

    private List<Spot> Spots(DefinitionLine line)
    {
        float[] sizes = line.Has("size") ? line.Numbers("size") : [1];
        float? yaw = line.Has("yaw") ? line.Number("yaw", 0) * ToRadians : null;
        int seed = (int)line.Number("seed", 0), count = (int)line.Number("count", 1);
        float[] at = line.Has("at") ? line.Numbers("at") : [], within = line.Has("within") ? line.Numbers("within") : [];
        bool avoidsPath = within.Length > 0 && !line.Has("anywhere");
        var spots = new List<Spot>();
        // A refused place uses up a try but not the count. The limit of 50 tries a thing ends the
        // loop where the path leaves too little room, and then fewer spots come back.
        for (int tries = 0; spots.Count < count && tries < count * 50; tries++)
        {
            if (within.Length > 0)
            {
                var place = Anywhere(within);
                at = [place.X, place.Y];
                // OnPath falls from positive inside the path to -1 far outside, so this keeps
                // things about 0.4 off its edge. Without a path it is -1 and nothing is refused.
                if (avoidsPath && Terrain.OnPath(at[0], at[1]) > -0.4f)
                    continue;
            }

            // The last number is z, whether two or three are given. For x 2, z 5 and no seed, the
            // first thing gets 0 + 0 + 1 + (26 + 35) = 62. The running count keeps things at one
            // place unlike each other.
            int own = seed + spots.Count + 1 + (int)(MathF.Abs(at[0] * 13) + MathF.Abs(at[^1] * 7));
            float height = at.Length == 3 ? at[1] : Terrain.Height(at[0], at[1]);
            spots.Add(new Spot(new Vector3(at[0], height, at[^1]), Between(sizes[0], sizes[^1]), yaw ?? own * 1.7f, own));
        }

        return spots;
    }

    /// <param name="within">From and to an angle in degrees, from and to a distance.</param>
    private Vector2 Anywhere(float[] within, float crowding = 0.6f)
    {
        // Angle 0 lies along z, 90 degrees along x. The power moves things outwards, where there
        // is more room: a draw of 0.5 becomes about 0.66 of the span.
        float angle = Between(within[0], within[1]) * ToRadians,
            distance = float.Lerp(within[2], within[3], MathF.Pow(luck.NextSingle(), crowding));
        return new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * distance;
    }

    private float Between(float low, float high) => low + (high - low) * luck.NextSingle();
}
