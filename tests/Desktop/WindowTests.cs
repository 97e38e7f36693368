using System.Diagnostics;
using System.Runtime.InteropServices;
using SceneEngine;

namespace DesktopTests;

/// <summary>Opens the real window, on a screen of its own that nobody sees.</summary>
public class WindowTests
{
    private const string Scenes = """
        scene Gallery
        step 1
        shot creatures.png
        scene GalleryStoneWorld
        step 1
        shot stones.png
        scene GalleryEffects
        step 1
        shot effects.png
        scene GalleryTown
        step 1
        shot town.png
        restart
        step 0.1
        """;

    private const string FirstSteps = """
        fresh
        until visible complianceToggle 20
        shot start.png
        click complianceToggle
        click btComplianceContinueGame
        skip tutorial
        skip hints
        step 1
        shot map.png
        battle Arena
        fight 8
        shot fight.png
        """;

    /// <summary>On a German computer, whose fractions have a comma.</summary>
    [Theory, InlineData(Scenes), InlineData(FirstSteps)]
    public void The_window_draws_every_kind_of_scene_and_all_that_new_players_see(string script)
    {
        var folder = Directory.CreateTempSubdirectory("window-");
        try
        {
            string file = Path.Combine(folder.FullName, "script.txt");
            using (var writer = new StreamWriter(file))
                writer.Write($"size 270 480\n{script}\nexpect no errors");
            var (status, errors) = PlayInWindow(file);
            Assert.True(status == 0, errors);

            var pictures = folder.GetFiles("*.png");
            Assert.Equal(script.Split("shot ").Length - 1, pictures.Length);
            Assert.All(pictures, x =>
            {
                var picture = Texture.FromImage(x.Name, () => File.ReadAllBytes(x.FullName));
                Assert.Equal((270, 480), (picture.Width, picture.Height));
                Assert.InRange(MemoryMarshal.Cast<byte, int>(picture.Pixels).ToArray().Distinct().Count(), 3000, int.MaxValue);
            });
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public void Where_nothing_can_be_drawn_the_game_says_what_is_missing()
    {
        var folder = Directory.CreateTempSubdirectory("window-");
        string file = Path.Combine(folder.FullName, "script.txt");
        using (var writer = new StreamWriter(file))
            writer.Write("data player\nscene Gallery\nstep 0.1");
        var (status, errors) = PlayInWindow(file, "-extension GLX");
        Assert.Equal(1, status);
        Assert.Contains("needs OpenGL 3.3", errors, StringComparison.Ordinal);
        Assert.Contains("needs OpenGL 3.3", File.ReadAllText(Path.Combine(folder.FullName, "player", "game.log")), StringComparison.Ordinal);
        folder.Delete(recursive: true);
    }

    private static (int Status, string Errors) PlayInWindow(string script, string screenOptions = "")
    {
        if (!OperatingSystem.IsLinux() || !File.Exists("/usr/bin/Xvfb"))
            Assert.Skip("There is no Xvfb to open a window on");

        // It chooses a free number and tells it.
        using var screen = Process.Start(new ProcessStartInfo("/usr/bin/Xvfb", "-displayfd 1 -noreset -nolisten tcp -screen 0 800x1000x24 " + screenOptions)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        try
        {
            var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Play"), [script]) { WorkingDirectory = Path.GetDirectoryName(script), RedirectStandardError = true };
            start.Environment["DISPLAY"] = ":" + screen.StandardOutput.ReadLine();
            start.Environment["LC_ALL"] = "de_DE.UTF-8";
            using var game = Process.Start(start)!;
            string errors = game.StandardError.ReadToEnd();
            game.WaitForExit();
            return (game.ExitCode, errors);
        }
        finally
        {
            screen.Kill();
            screen.WaitForExit();
        }
    }
}
