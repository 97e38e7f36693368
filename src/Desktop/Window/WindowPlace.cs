using System.Globalization;
using System.Numerics;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Window;

/// <summary>Where the window stands on the screen, from one game to the next.</summary>
internal sealed class WindowPlace(Preferences preferences)
{
    private const string Name = "Window";
    private const string Maximized = "maximized";

    /// <summary>How much of the screen's height the first window takes, and its shape.</summary>
    private const float FirstShare = 0.86f;
    private const float FirstShape = 16 / 10f;

    /// <summary>Asking the system for the place takes time: once in so many frames is enough.</summary>
    private const int FramesBetweenLooks = 30;

    /// <summary>For the window's new size, a thousandth of a second apart; there may be none.</summary>
    private const int MostLooks = 50;

    private int frames;
    private Vector2 corner;
    private Vector2 size;

    /// <summary>Where it was last time, as long as there is still a screen for it; else broad in the middle.</summary>
    public void Restore()
    {
        int monitor = Raylib.GetCurrentMonitor();
        Vector2 screen = Raylib.GetMonitorPosition(monitor), room = new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        float height = FirstShare * Math.Min(room.Y, room.X / FirstShape);
        size = new Vector2(height * FirstShape, height);
        corner = screen + (room - size) / 2;
        string[] kept = preferences.GetString(Name).Split(' ');
        float[] numbers = [.. kept.Take(4).Select(x => float.TryParse(x, CultureInfo.InvariantCulture, out float number) ? number : float.NaN)];
        if (numbers is [var x, var y, >= 240 and var wide, >= 320 and var high] && HasScreen(new Vector2(x, y), new Vector2(wide, high)))
            (corner, size) = (new Vector2(x, y), new Vector2(wide, high));
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        if (kept.Contains(Maximized))
            Raylib.MaximizeWindow();
        AwaitSize();
    }

    /// <summary>Follows the player's changes; once a frame.</summary>
    public void Note()
    {
        if (++frames % FramesBetweenLooks == 0)
            Look();
    }

    public void Keep()
    {
        Look();
        string state = Raylib.IsWindowMaximized() ? " " + Maximized : "";
        preferences.Set(Name, FormattableString.Invariant($"{corner.X} {corner.Y} {size.X} {size.Y}{state}"));
    }

    /// <summary>What the system makes of a window that fills the screen, or of a hidden one, isn't the player's choice of a size.</summary>
    private void Look()
    {
        if (Raylib.IsWindowMaximized() || Raylib.IsWindowMinimized())
            return;
        Vector2 place = Raylib.GetWindowPosition(), extent = new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        if (!Screens().Contains((place, extent)))
            (corner, size) = (place, extent);
    }

    /// <summary>The system takes a moment to give the window its size, and drawing learns of it by a first, empty picture.</summary>
    private static void AwaitSize()
    {
        for (int i = 0; i < MostLooks && !Raylib.IsWindowResized(); i++)
        {
            Raylib.WaitTime(0.001);
            Raylib.PollInputEvents();
        }

        Raylib.BeginDrawing();
        Raylib.EndDrawing();
    }

    /// <summary>One is large enough and shows the middle of the title bar, by which the window can be moved.</summary>
    private static bool HasScreen(Vector2 corner, Vector2 size)
    {
        var title = corner + new Vector2(size.X / 2, 20);
        return Screens().Any(x => Vector2.Min(size, x.Size) == size && Vector2.Clamp(title, x.Corner, x.Corner + x.Size - Vector2.One) == title);
    }

    private static IEnumerable<(Vector2 Corner, Vector2 Size)> Screens() => Enumerable.Range(0, Raylib.GetMonitorCount())
        .Select(static i => (Raylib.GetMonitorPosition(i), new Vector2(Raylib.GetMonitorWidth(i), Raylib.GetMonitorHeight(i))));
}
