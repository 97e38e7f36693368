/*
 * Builds three ready-made looks, each a palette plus sky, fog, light and moon values. Colours are
 * written as 0xRRGGBB numbers in one table per look; Paint spreads a table over the palette and
 * Colour turns each number into a vector. Night and Stone start as copies of Day and replace only
 * some rows. Static initialisers run from top to bottom, so the tables must stay above the looks,
 * and Day above the other two. Each look is created once and shared by its readers.
 */
using System.Numerics;

namespace MapKit;

/// <summary>The looks that come with the map.</summary>
public static class MapLooks
{
    /// <summary>
    /// A row with several colours fills consecutive palette places starting at its swatch's number.
    /// Wall has five, so the four numbers after Swatch.Wall must belong to no other swatch, or the
    /// rows overwrite each other.
    /// </summary>
    private static readonly Dictionary<Swatch, int[]> Day = new()
    {
        [Swatch.Earth] = [0xDCE5B4],
        [Swatch.Park] = [0x9CCB6A],
        [Swatch.Garden] = [0xB5D67F],
        [Swatch.Paved] = [0xE9DFC6],
        [Swatch.Square] = [0xF2DDBB],
        [Swatch.Wood] = [0x86BC62],
        [Swatch.Sand] = [0xF3E2AE],
        [Swatch.Pitch] = [0x8FD0A0],
        [Swatch.Water] = [0x4FC3D9],
        [Swatch.Shore] = [0xF7ECCB],
        [Swatch.Kerb] = [0xFBF4E2],
        [Swatch.MinorRoad] = [0xC9C6D6],
        [Swatch.MajorRoad] = [0xBDBBD0],
        [Swatch.Path] = [0xF1DDB0],
        [Swatch.Marking] = [0xFFFBEF],
        [Swatch.Wall] = [0xFFF3DD, 0xFAD9B6, 0xF6C9BE, 0xCFE3EA, 0xF3E3A6],
        [Swatch.PublicWall] = [0xFFFDF6],
        [Swatch.Roof] = [0xE4694E, 0xEE9A4D, 0x4C9FA8, 0xB85C74],
        [Swatch.PublicRoof] = [0x5B76B8],
        [Swatch.FlatRoof] = [0xD9D2C8],
        [Swatch.Trunk] = [0x9C6B4C],
        [Swatch.Leaf] = [0x66B15A, 0x83C65B, 0x4E9E62],
        [Swatch.Fir] = [0x3E8D6A],
        [Swatch.Blossom] = [0xF7A8B8],
        [Swatch.Rock] = [0x9AA0B0],
        [Swatch.RockTop] = [0x83C65B],
        [Swatch.Crystal] = [0x48D0C0],
        [Swatch.LampPost] = [0x2E3350],
        [Swatch.Lamp] = [0xFFFFFF],
    };

    /// <summary>
    /// The copy constructor takes over Day's rows, and the indexer then replaces those listed; Add
    /// would throw on a key already there. Walls, roofs, plants, rocks and lamps keep their day
    /// colours, so changing those in Day changes the night too.
    /// </summary>
    private static readonly Dictionary<Swatch, int[]> Night = new(Day)
    {
        [Swatch.Earth] = [0x34497C],
        [Swatch.Park] = [0x2C5C74],
        [Swatch.Garden] = [0x33647A],
        [Swatch.Paved] = [0x414A85],
        [Swatch.Square] = [0x4D5490],
        [Swatch.Wood] = [0x26506A],
        [Swatch.Sand] = [0x5A6496],
        [Swatch.Pitch] = [0x2F6880],
        [Swatch.Water] = [0x2A66B4],
        [Swatch.Shore] = [0x6C7CC0],
        [Swatch.Kerb] = [0x6470B4],
        [Swatch.MinorRoad] = [0x3A3F78],
        [Swatch.MajorRoad] = [0x40467F],
        [Swatch.Path] = [0x6A70A8],
        [Swatch.Marking] = [0xA9A6D8],
    };

    /// <summary>
    /// Takes only LampPost and Lamp from Day. A listed row replaces the whole old one, so it needs
    /// as many colours as Day's, or the places left over stay black.
    /// </summary>
    private static readonly Dictionary<Swatch, int[]> Stone = new(Day)
    {
        [Swatch.Earth] = [0x5A4A94],
        [Swatch.Park] = [0x3F6C9E],
        [Swatch.Garden] = [0x4A5FA0],
        [Swatch.Paved] = [0x6A5298],
        [Swatch.Square] = [0x7C60AC],
        [Swatch.Wood] = [0x355C92],
        [Swatch.Sand] = [0x8A72B0],
        [Swatch.Pitch] = [0x4A78A8],
        [Swatch.Water] = [0x35D0C4],
        [Swatch.Shore] = [0xB49AE6],
        [Swatch.Kerb] = [0xA98AE0],
        [Swatch.MinorRoad] = [0x4A3880],
        [Swatch.MajorRoad] = [0x503C88],
        [Swatch.Path] = [0xB092DC],
        [Swatch.Marking] = [0x8CF5EA],
        [Swatch.Wall] = [0x9C8CBC, 0x8C7CB0, 0xA892C0, 0x7F78AC, 0x94809E],
        [Swatch.PublicWall] = [0xB8A6D4],
        [Swatch.Roof] = [0x5B3C86, 0x6E4496, 0x48407E, 0x7A3F80],
        [Swatch.PublicRoof] = [0x54509A],
        [Swatch.FlatRoof] = [0x665A92],
        [Swatch.Trunk] = [0x4A3566],
        [Swatch.Leaf] = [0xB45CC0, 0x8E56C4, 0xD070B4],
        [Swatch.Fir] = [0x5E4FB0],
        [Swatch.Blossom] = [0x5FE0D0],
        [Swatch.Rock] = [0x6F6A90],
        [Swatch.RockTop] = [0x8E56C4],
        [Swatch.Crystal] = [0x6BFFE6],
    };

    /// <summary>
    /// ToLight points west, up and south, so the light comes from the south-west, about 41 degrees
    /// high. Shade turns 0x6F86B8 into roughly (0.69, 0.74, 0.85). Lamps, Stars and MoonSize are
    /// not set and stay 0.
    /// </summary>
    public static MapLook ByDay { get; } = new()
    {
        Palette = Paint(Day),
        SkyTop = Colour(0x4FA9E8),
        SkyMiddle = Colour(0x9BD6F2),
        SkyLow = Colour(0xFDF0D2),
        Fog = Colour(0xCFE9F0),
        FogStart = 200,
        FogEnd = 860,
        Sun = Colour(0xFFF0D2) * 0.56f,
        Ambient = Colour(0xE0E2F6) * 0.76f,
        ToLight = Vector3.Normalize(new(-0.55f, 0.72f, 0.60f)),
        Shadow = Shade(0x6F86B8),
        Glow = Colour(0xFFD27A),
        NameInk = Colour(0x4B4F73),
        NameHalo = Colour(0xFFFDF4),
        Clouds = 1,
    };

    /// <summary>
    /// The moon stands in the north, about 4.4 degrees up, and with its radius of 2.1 just clears
    /// the horizon. The light comes from the south-east, so ToLight and ToMoon are set apart and
    /// moving one does not move the other.
    /// </summary>
    public static MapLook ByNight { get; } = new()
    {
        Palette = Paint(Night),
        SkyTop = Colour(0x0B1238),
        SkyMiddle = Colour(0x24337A),
        SkyLow = Colour(0x6C6FB8),
        Fog = Colour(0x3A4688),
        FogStart = 150,
        FogEnd = 720,
        Sun = Colour(0xA9BCFF) * 0.36f,
        Ambient = Colour(0x7A86D8) * 0.76f,
        ToLight = Vector3.Normalize(new(0.5f, 0.8f, 0.35f)),
        Shadow = Shade(0x5A5E9E),
        Glow = Colour(0xFFC766),
        Lamps = 1,
        NameInk = Colour(0xF4E9C8),
        NameHalo = Colour(0x232A5C),
        Clouds = 0.35f,
        Stars = 1,
        MoonColour = Colour(0xFFF7DB),
        MoonSize = 2.1f,
        ToMoon = Vector3.Normalize(new(0.09f, 0.078f, -1)),
    };

    /// <summary>
    /// The moon's centre is about 3 degrees up while its radius is 5, so its lower part reaches
    /// below the horizon. Fog starts and ends nearer than in the other looks, and only here are
    /// Mist and HasFloatingRocks set.
    /// </summary>
    public static MapLook StoneWorld { get; } = new()
    {
        Palette = Paint(Stone),
        SkyTop = Colour(0x1B0F3C),
        SkyMiddle = Colour(0x6A2F8E),
        SkyLow = Colour(0xF08AA0),
        Fog = Colour(0x8A4C9E),
        FogStart = 90,
        FogEnd = 560,
        Mist = 1,
        Sun = Colour(0xFFB0B8) * 0.58f,
        Ambient = Colour(0xA48CE8) * 0.70f,
        ToLight = Vector3.Normalize(new(-0.72f, 0.52f, -0.45f)),
        Shadow = Shade(0x4E3A86),
        Glow = Colour(0x6BFFE6),
        Lamps = 0.8f,
        NameInk = Colour(0xBFF8F0),
        NameHalo = Colour(0x2A1650),
        Clouds = 0.5f,
        Stars = 0.8f,
        MoonColour = Colour(0xFFCCDB),
        MoonSize = 5,
        ToMoon = Vector3.Normalize(new(0.09f, 0.055f, -1)),
        HasFloatingRocks = true,
    };

    /// <summary>
    /// Shifts and masks out one byte per channel, then scales to 0 to 1: 0x4FA9E8 gives 79, 169 and
    /// 232, about (0.31, 0.66, 0.91).
    /// </summary>
    private static Vector3 Colour(int hex) => new Vector3((hex >> 16) & 255, (hex >> 8) & 255, hex & 255) / 255;

    /// <summary>Shadows keep nearly half of the light, or streets between high houses turn to ink.</summary>
    private static Vector3 Shade(int hex) => new Vector3(0.45f) + (0.55f * Colour(hex));

    /// <summary>
    /// Lays the rows out by swatch number, whatever their order in the table.
    /// </summary>
    private static Vector3[] Paint(Dictionary<Swatch, int[]> colours)
    {
        // Places that no row fills stay at zero, which is black. Swatch.Count must lie beyond the
        // last place of the last row; a row running past it would throw while the class is being
        // initialised, and no look could be used.
        var palette = new Vector3[(int)Swatch.Count];
        foreach (var (swatch, row) in colours)
        {
            for (int i = 0; i < row.Length; i++)
                palette[(int)swatch + i] = Colour(row[i]);
        }

        return palette;
    }
}
