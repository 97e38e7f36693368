using Desktop.Drawing;
using LibCore.Running;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Window;

/// <summary>The window a game is played in. One at a time.</summary>
public sealed class GameWindow : IDisposable
{
    private const string Title = "RuvAzor";
    private const float UsualDpi = 96;

    /// <summary>How often a hidden window looks whether it is seen again.</summary>
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(0.25);

    private readonly RunningGame game;
    private readonly StagePainter painter;
    private readonly Controls controls;
    private readonly WindowPlace? place;

    /// <summary>Never set: a wait for it sleeps without using the processor.</summary>
    private readonly ManualResetEvent never = new(initialState: false);

    private bool isFocused = true;

    /// <remarks>Where no window can be opened the program ends.</remarks>
    public GameWindow(RunningGame game, StartOptions options)
    {
        DrawingLog.Begin();
        this.game = game;

        // Elsewhere pixels are counted as they are; there the system would draw few and blow them up.
        var sharp = OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0;
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow | sharp);
        var (width, height) = options.Size ?? (540, 960);
        Raylib.InitWindow(width, height, Title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(240, 320);
        _ = WindowIcon.ShowAsync(game.Engine.Resources);
        if (options.Size == null)
        {
            place = new WindowPlace(game.Engine.Preferences);
            place.Restore();
        }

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
                RestUnseen();
                return;
            }

            place?.Note();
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

    public void ComeToFront()
    {
        if (Raylib.IsWindowMinimized())
        {
            // Which would forget that it filled the screen.
            bool isMaximized = Raylib.IsWindowMaximized();
            Raylib.RestoreWindow();
            if (isMaximized)
                Raylib.MaximizeWindow();
        }

        Raylib.SetWindowFocused();
    }

    public void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    /// <summary>Waits until everything has been drawn, for measuring.</summary>
    public void FinishDrawing() => Gl.Finish();

    public void Dispose()
    {
        place?.Keep();
        game.Engine.Draw -= painter.Draw;
        painter.Dispose();
        controls.Dispose();
        never.Dispose();
        Raylib.CloseWindow();
    }

    private static Texture ReadPicture()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return new Texture(Title, width, height, GpuTexture.Flip(Gl.ReadPixels(width, height), width));
    }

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
    private void RestUnseen()
    {
        MainThread.Current.Pump();
        never.WaitOne(Rest);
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
            if (hidden)
                game.Engine.Host.ClearUp();
        }
    }
}
