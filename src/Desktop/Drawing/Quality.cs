using SceneEngine;

namespace Desktop.Drawing;

/// <summary>What a picture may cost.</summary>
/// <param name="Samples">How often the edges of things are looked at; 0 leaves them rough.</param>
/// <param name="ShadowSize">Pixels of the shadow map; 0 leaves only the soft spots under creatures.</param>
/// <param name="MostPixels">Larger pictures are drawn smaller and stretched; the interface stays sharp.</param>
/// <param name="IsCoarse">Saves where only a second look shows it: at the edges of shadows.</param>
/// <param name="KeepsScenery">What stands still is drawn only once while the eye stays where it is; no wind moves it then.</param>
internal sealed record Quality(int Samples, int ShadowSize, float MostPixels, bool IsCoarse = false, bool KeepsScenery = false)
{
    private static readonly Quality[] OnGraphicsCard =
        [new(0, 0, 0.6e6f, IsCoarse: true), new(2, 1024, 2.2e6f), new(4, 2048, float.PositiveInfinity)];

    /// <summary>Where the processor draws, every pixel counts.</summary>
    private static readonly Quality[] OnProcessor =
        [new(0, 0, 0.26e6f, true, true), new(0, 512, 0.52e6f, true, true), new(0, 1024, 0.75e6f, true)];

    /// <summary>What each quality level means on a device.</summary>
    public static IReadOnlyList<Quality> LevelsOf(string device) => IsProcessor(device) ? OnProcessor : OnGraphicsCard;

    /// <summary>The level to begin with where the player has not chosen one.</summary>
    public static int UsualLevel(string device) => IsProcessor(device) ? 1 : 2;

    /// <summary>The size at which the 3D world is drawn.</summary>
    /// <param name="share">Of the width and height that it may have.</param>
    public (int Width, int Height) SizeFor(Screen screen, float share)
    {
        float scale = share * MathF.Min(1, MathF.Sqrt(MostPixels / ((float)screen.Width * screen.Height)));
        return (Math.Max(1, (int)(screen.Width * scale)), Math.Max(1, (int)(screen.Height * scale)));
    }

    private static bool IsProcessor(string device) =>
        Array.Exists(["llvmpipe", "softpipe", "software", "basic render"], x => device.Contains(x, StringComparison.OrdinalIgnoreCase));
}
