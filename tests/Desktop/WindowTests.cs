using System.Diagnostics;
using System.Runtime.InteropServices;
using SceneEngine;

namespace DesktopTests;

/// <summary>Opens the real window, on a screen of its own that nobody sees.</summary>
public class WindowTests
{
    /// <summary>On a German computer, whose fractions have a comma.</summary>
    [Fact]
    public void The_window_draws_every_kind_of_scene()
    {
        string[] scenes = ["Gallery", "GalleryStoneWorld", "GalleryEffects", "GalleryTown"];
        var folder = Directory.CreateTempSubdirectory("window-");
        try
        {
            string script = Path.Combine(folder.FullName, "script.txt");
            using (var writer = new StreamWriter(script))
            {
                writer.WriteLine("size 270 480");
                foreach (string scene in scenes)
                    writer.WriteLine($"scene {scene}\nstep 1\nshot {folder.FullName}/{scene}.png");
                writer.WriteLine("restart\nstep 0.1\nexpect no errors");
            }

            Assert.Equal(0, PlayInWindow(script));
            Assert.All(scenes, scene =>
            {
                var picture = Texture.FromImage(scene, () => File.ReadAllBytes($"{folder.FullName}/{scene}.png"));
                Assert.Equal((270, 480), (picture.Width, picture.Height));
                Assert.InRange(MemoryMarshal.Cast<byte, int>(picture.Pixels).ToArray().Distinct().Count(), 3000, int.MaxValue);
            });
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static int PlayInWindow(string script)
    {
        if (!OperatingSystem.IsLinux() || !File.Exists("/usr/bin/Xvfb"))
            Assert.Skip("There is no Xvfb to open a window on");

        // It chooses a free number and tells it.
        using var screen = Process.Start(new ProcessStartInfo("/usr/bin/Xvfb", "-displayfd 1 -noreset -nolisten tcp -screen 0 800x1000x24")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        try
        {
            var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Play"), [script]);
            start.Environment["DISPLAY"] = ":" + screen.StandardOutput.ReadLine();
            start.Environment["LC_ALL"] = "de_DE.UTF-8";
            using var game = Process.Start(start)!;
            game.WaitForExit();
            return game.ExitCode;
        }
        finally
        {
            screen.Kill();
            screen.WaitForExit();
        }
    }
}
