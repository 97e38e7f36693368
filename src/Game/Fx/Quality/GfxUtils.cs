namespace OrvikClient.Fx;

public static class GfxUtils
{
    /// <summary>The screen's long side divided by its short one.</summary>
    public static float AspectRatio()
    {
        var size = Engine.Current.Screen.Size;
        return Math.Max(size.X, size.Y) / Math.Min(size.X, size.Y);
    }

    /// <summary>0 for screens of 4:3, 1 for 16:9 and longer ones.</summary>
    public static float AspectRatioK_43_169() => Math.Clamp((AspectRatio() - 4 / 3f) / (16 / 9f - 4 / 3f), 0, 1);

    /// <summary>0 for screens of 16:9 and shorter ones, 1 for 20:9 and longer ones.</summary>
    public static float AspectRatioK_169_209() => Math.Clamp((AspectRatio() - 16 / 9f) / (20 / 9f - 16 / 9f), 0, 1);
}
