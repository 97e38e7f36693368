using System.Runtime;
using System.Runtime.InteropServices;
using Desktop.Sound;
using Desktop.Window;
using OrvikClient.App;
using OrvikClient.Map;
using OrvikClient.Platform;

namespace Desktop;

/// <summary>Plays the game in its window until the player closes it.</summary>
internal static class DesktopGame
{
    /// <summary>After a long halt the game goes on where it was instead of jumping.</summary>
    private const float LongestFrame = 0.2f;

    /// <summary>By then everything that comes in softly is there.</summary>
    private const int FramesBeforeShot = 60;

    /// <returns>The program's exit status.</returns>
    /// <exception cref="StartException">The player's folder can't be used; the message tells him why.</exception>
    public static int Play(StartOptions options)
    {
        using var folder = new GameFolder(options.DataFolder);

        // The sound device has a thread of its own, which belongs to no game.
        DebugEx.InitProcess(folder.Log);

        // What the last start had to make machine code for is made beside the game in this one, before it is needed.
        ProfileOptimization.SetProfileRoot(options.DataFolder);
        ProfileOptimization.StartProfile("start.profile");
        try
        {
            Play(options, folder);
            return 0;
        }
        catch (Exception ex)
        {
            folder.Log.LogError("", ex is StartException ? ex.Message : ex.ToString());
            StartTrouble.Show(ex.Message);
            return 1;
        }
    }

    private static void Play(StartOptions options, GameFolder folder)
    {
        var time = TimeProvider.System;
        var host = new DesktopHost();

        // A game that is told to end from outside still saves what the player has.
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            host.Quit();
        }

        using var game = new RunningGame(options, host, folder, time);
        if (options.Tiles == null)
            MapSource.Name.Value = Product.Settings.Streets;
        using var window = new GameWindow(game, options);
        window.Step(0);
        folder.Log.Log("", "The first picture is there");
        using var sound = new SoundDevice(game.Engine.Audio);
        long last = time.GetTimestamp();
        int framesReady = 0;
        while (!window.IsClosing && !host.HasQuit)
        {
            if (folder.TakeCall())
                window.ComeToFront();
            long now = time.GetTimestamp();
            bool isShot = options.Shot != null && EntryPoint.S is not { IsLoading: true } && framesReady++ == FramesBeforeShot;
            window.Step(Math.Min((float)time.GetElapsedTime(last, now).TotalSeconds, LongestFrame), isShot ? options.Shot : null);
            sound.Update(window.IsHidden);
            last = now;
            if (isShot)
                break;
        }
    }
}
