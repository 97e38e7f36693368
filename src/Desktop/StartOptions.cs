using System.Globalization;
using System.Xml;
using OrvikClient.App;

namespace Desktop;

/// <summary>How the program is started.</summary>
public sealed record StartOptions
{
    public const string Help = """
        --data DIR     keeps the player's files there
        --size W H     opens the window with this many pixels
        --seed N       plays with the same luck each time
        --at LAT,LON   brings the player to this place on Earth
        --tiles SOURCE takes the map's streets from here: town, an archive or a web address
        --lobby URL    plays with the lobby at this address: https://..., or http:// on this computer
        --scene NAME   begins with this scene
        --live         shows changed templates and themes at once; from the folder that holds content/
        --shot FILE    saves a picture as PNG as soon as the player could begin, and ends
        --version      tells the game's version
        --help         tells this
        """;

    /// <summary>Where the player's files are.</summary>
    public string DataFolder { get; init; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "RuvAzor");

    /// <summary>Pixels; none for the size that the window had last time.</summary>
    public (int Width, int Height)? Size { get; init; }

    public int Seed { get; init; } = Environment.TickCount;

    /// <summary>Where the player is brought; none to leave him where he is.</summary>
    public GlobalCoordinates? At { get; init; }

    /// <summary>Where the map's streets come from; none for what the product's settings say.</summary>
    public string? Tiles { get; init; }

    /// <summary>None to play as the product's settings say.</summary>
    public string? Lobby { get; init; }

    /// <summary>None for the game's own first one.</summary>
    public string? Scene { get; init; }

    public string? Shot { get; init; }

    /// <summary>Whoever changes <c>content/</c> in the current folder sees it while the game runs.</summary>
    public bool IsLive { get; init; }

    /// <summary>Where the game's resources are.</summary>
    public string ResourceFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "resources");

    /// <summary>The version of the game that lies beside the program.</summary>
    public static GameVersion ReadVersion()
    {
        var document = new XmlDocument();
        document.Load(Path.Combine(new StartOptions().ResourceFolder, GlobalVersionController.FILE_NAME));
        var version = new GameVersion();
        version.Load(document);
        return version;
    }

    /// <exception cref="ArgumentException">An option is unknown or lacks its value; the message says which.</exception>
    public static StartOptions Parse(IReadOnlyList<string> args)
    {
        var options = new StartOptions();
        for (int i = 0; i < args.Count; i++)
        {
            string option = args[i];
            string Next() => ++i < args.Count ? args[i] : throw new ArgumentException($"{option} needs a value");
            int Number() => int.TryParse(Next(), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number)
                ? number
                : throw new ArgumentException($"{option}: '{args[i]}' is no whole number");
            options = option switch
            {
                "--data" => options with { DataFolder = Path.GetFullPath(Next()) },
                "--size" => options with { Size = (Math.Clamp(Number(), 120, 8192), Math.Clamp(Number(), 120, 8192)) },
                "--seed" => options with { Seed = Number() },
                "--at" => options with { At = ParsePlace(Next()) },
                "--tiles" => options with { Tiles = Next() },
                "--lobby" => options with { Lobby = Next() },
                "--scene" => options with { Scene = Next() },
                "--live" => options with { IsLive = true, ResourceFolder = Path.GetFullPath(LiveContent.ResourceFolder) },
                "--shot" => options with { Shot = Path.GetFullPath(Next()) },
                _ => throw new ArgumentException($"There is no option '{option}'"),
            };
        }

        return options;
    }

    /// <summary>Degrees as maps on the web write them: 52.5314,13.2963.</summary>
    /// <exception cref="ArgumentException">It is no place.</exception>
    private static GlobalCoordinates ParsePlace(string text) =>
        text.Split(',') is [var latitude, var longitude] && Degrees(latitude, 90) is { } north && Degrees(longitude, 180) is { } east
            ? new GlobalCoordinates(north, east)
            : throw new ArgumentException($"'{text}' is no place; it should be like 52.5314,13.2963");

    private static double? Degrees(string text, double most) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double degrees) && Math.Abs(degrees) <= most ? degrees : null;
}
