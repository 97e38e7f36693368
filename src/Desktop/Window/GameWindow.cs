using System.Globalization;
using System.Numerics;
using Desktop.Drawing;
using LibCore.Running;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Window;

/// <summary>The window a game is played in. One at a time.</summary>
public sealed class GameWindow : IDisposable
{
    private const string Title = "RuvAzor";
    private const string PlaceName = "Window";
    private const float UsualDpi = 96;

    /// <summary>How often a hidden window looks whether it is seen again.</summary>
    private const double RestSeconds = 0.05;

    private readonly RunningGame game;
    private readonly StagePainter painter;
    private readonly Controls controls;
    private readonly bool remembersPlace;
    private bool isFocused = true;

    /// <exception cref="StartException">There is no screen to open a window on.</exception>
    public GameWindow(RunningGame game, StartOptions options)
    {
        Display.Check();
        this.game = game;
        remembersPlace = options.Size == null;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);

        // Elsewhere pixels are counted as they are; there the system would draw few and blow them up.
        var sharp = OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0;
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow | sharp);
        var (width, height) = options.Size ?? (540, 960);
        Raylib.InitWindow(width, height, Title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(240, 320);
        WindowIcon.Show(game.Engine.Resources);
        if (remembersPlace)
            Place();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Gl.Load();
        game.Engine.Screen.Device = Gl.Device;
        game.Engine.Screen.QualityLevel = Quality.UsualLevel(Gl.Device);
        ReportSize();
        painter = new StagePainter(game.Engine);
        controls = new Controls(game.Engine.Input);
        game.Engine.Draw += painter.Draw;
    }

    /// <summary>The player's mouse, keys and switching between windows reach the game; else somebody else plays it.</summary>
    public bool HasControls { get; init; } = true;

    /// <summary>The player closed it.</summary>
    public bool IsClosing => Raylib.WindowShouldClose();

    /// <summary>Nobody can see it: the game rests until it is shown again.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>Plays one frame and shows it.</summary>
    /// <param name="shot">A PNG file that gets the picture.</param>
    public void Step(float seconds, string? shot = null)
    {
        long start = TimeProvider.System.GetTimestamp();
        if (HasControls)
        {
            ReportPresence();
            if (IsHidden)
            {
                Rest();
                return;
            }

            controls.Report();
        }

        ReportSize();
        Raylib.BeginDrawing();
        game.Step(seconds);
        if (shot != null)
            PngFile.Write(shot, ReadPicture());
        Raylib.EndDrawing();
        if (HasControls)
            WaitForNext(TimeProvider.System.GetElapsedTime(start).TotalSeconds);
    }

    /// <summary>Plays one frame that nobody gets to see.</summary>
    public void StepUnseen(float seconds)
    {
        game.Engine.Draw -= painter.Draw;
        game.Step(seconds);
        game.Engine.Draw += painter.Draw;
    }

    public void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    /// <summary>Waits until everything has been drawn, for measuring.</summary>
    public void FinishDrawing() => Gl.Finish();

    public void Dispose()
    {
        if (remembersPlace && !IsHidden)
        {
            var place = Raylib.GetWindowPosition();
            game.Engine.Preferences.Set(
                PlaceName, FormattableString.Invariant($"{place.X} {place.Y} {Raylib.GetScreenWidth()} {Raylib.GetScreenHeight()}"));
        }

        game.Engine.Draw -= painter.Draw;
        painter.Dispose();
        controls.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>Where it was last time, as long as that is still on a screen; else upright in the middle.</summary>
    private void Place()
    {
        int monitor = Raylib.GetCurrentMonitor();
        Vector2 corner = Raylib.GetMonitorPosition(monitor), room = new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        float height = Math.Min(room.Y * 0.86f, room.X / 9 * 16);
        Vector2 size = new(height / 16 * 9, height), place = corner + (room - size) / 2;
        string[] kept = game.Engine.Preferences.GetString(PlaceName).Split(' ');
        float[] numbers = [.. kept.Select(x => float.TryParse(x, CultureInfo.InvariantCulture, out float number) ? number : float.NaN)];
        if (numbers is [var x, var y, >= 240 and var wide, >= 320 and var high] && IsOnScreen(new Vector2(x + wide / 2, y + 20)))
            (place, size) = (new Vector2(x, y), new Vector2(wide, high));
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)place.X, (int)place.Y);
    }

    private static Texture ReadPicture()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return new Texture(Title, width, height, GpuTexture.Flip(Gl.ReadPixels(width, height), width));
    }

    private static bool IsOnScreen(Vector2 point) => Enumerable.Range(0, Raylib.GetMonitorCount()).Any(i =>
    {
        var away = point - Raylib.GetMonitorPosition(i);
        return away.X >= 0 && away.Y >= 0 && away.X < Raylib.GetMonitorWidth(i) && away.Y < Raylib.GetMonitorHeight(i);
    });

    private void ReportSize()
    {
        int monitor = Raylib.GetCurrentMonitor();
        float inches = Raylib.GetMonitorPhysicalWidth(monitor) / 25.4f;
        game.Engine.Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight(), inches > 0 ? Raylib.GetMonitorWidth(monitor) / inches : UsualDpi);
    }

    private void WaitForNext(double work)
    {
        painter.Pace.Note(work);
        double left = 1.0 / Math.Max(1, game.Engine.Screen.FrameRate) - work;
        if (left > 0)
            Raylib.WaitTime(left);
    }

    /// <summary>What the game began before it was hidden, such as saving, still comes to its end.</summary>
    private static void Rest()
    {
        MainThread.Current.Pump();
        Raylib.WaitTime(RestSeconds);
        Raylib.PollInputEvents();
    }

    /// <summary>Only a hidden window means that the player left; with the keyboard elsewhere he may still be watching.</summary>
    private void ReportPresence()
    {
        bool focused = Raylib.IsWindowFocused(), hidden = Raylib.IsWindowMinimized();
        if (focused != isFocused)
        {
            isFocused = focused;
            if (!focused)
                game.Engine.Input.ReportLost();
            game.Engine.SetFocus(focused);
        }

        if (hidden != IsHidden)
        {
            IsHidden = hidden;
            game.Engine.SetPaused(hidden);
        }
    }
}
