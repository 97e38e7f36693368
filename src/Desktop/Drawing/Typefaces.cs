using SceneEngine;
using SkiaSharp;

namespace Desktop.Drawing;

/// <summary>The font of texts that stand in the world.</summary>
internal static class Typefaces
{
    /// <summary>The game's own one, else whatever the system has.</summary>
    public static SKTypeface Load(Resources resources)
    {
        foreach (string name in resources.NamesIn("Fonts"))
        {
            if (resources.Load<byte[]>(name) is not { } file)
                continue;
            using var data = SKData.CreateCopy(file);
            if (SKTypeface.FromData(data) is { } typeface)
                return typeface;
        }

        return SKTypeface.Default;
    }
}
