using System.Text;
using SceneEngine;

namespace EngineTests.Resources;

public sealed class ResourceTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("resources").FullName;

    [Fact]
    public void Names_give_one_object_each_and_never_become_paths() => TestGame.Run(async game =>
    {
        Write("Texts/version.xml", "<a/>");
        Write("Looks/Ghost.json", """{ "Height": 1.5, "Tint": "#ff0000", "Rise": "0:0 1:2", "Hat": "Things/Hat" }""");
        Write("Things/Hat.xml", "<Object><Light intensity='3'/></Object>");
        Write("Things/Bad.xml", "<Object><Lihgt/></Object>");
        Write("secret.txt", "outside");
        var resources = new SceneEngine.Resources(folder);
        using var stage = new TestStage(game, resources);

        var ghost = resources.Load<GhostLook>("Looks/Ghost")!;
        Assert.Equal((1.5f, new Color(1, 0, 0), 2f), (ghost.Height, ghost.Tint, ghost.Rise.Evaluate(1)));
        Assert.Same(resources.Load<SceneObject>("Things/Hat"), ghost.Hat);
        Assert.Equal(3, resources.Load<Light>("Things/Hat")!.Intensity);
        Assert.Equal("<a/>", (await resources.LoadAsync<string>("Texts/version"))!.TrimEnd());
        Assert.Same(resources.Load<string>("Texts/version"), resources.Load<string>("Texts/version"));

        Assert.Null(resources.Load<string>("Texts/../secret"));
        Assert.Null(resources.Load<SceneObject>("Things/Nothing"));
        Assert.Null(resources.Load<SceneObject>("Things/Bad"));
        game.Log.ExpectError("Things/Bad(1,10): <Lihgt> is no element");
    });

    [Fact]
    public void A_changed_file_renews_all_that_was_made_with_it() => TestGame.Run(game =>
    {
        Write("Parts/Lamp.xml", "<Object><Light intensity='3'/></Object>");
        Write("Parts/Hat.xml", "<Object/>");
        Write("House.xml", "<Object><Lamp/><Hat/></Object>");
        Write("Street.xml", "<Object><House/><Tree/></Object>");
        var resources = new SceneEngine.Resources(folder);
        using var stage = new TestStage(game, resources);
        var (house, hat) = (resources.Load<SceneObject>("House"), resources.Load<SceneObject>("Parts/Hat"));
        Assert.Null(resources.Load<SceneObject>("Street"));
        game.Log.ExpectError("<Tree> is no element");

        Write("Parts/Lamp.xml", "<Object><Light intensity='4'/></Object>");
        Write("Parts/Tree.xml", "<Object/>");
        resources.Renew([Path.Combine(folder, "Parts/Lamp.xml"), Path.Combine(folder, "Parts/Tree.xml")]);

        Assert.Same(hat, resources.Load<SceneObject>("Parts/Hat"));
        Assert.NotSame(house, resources.Load<SceneObject>("House"));
        Assert.Equal(4, resources.Load<SceneObject>("Street")!.GetComponentInChildren<Light>(includeInactive: true)!.Intensity);
    });

    [Fact]
    public void What_could_not_be_read_once_is_tried_again() => TestGame.Run(game =>
    {
        Write("Hat.xml", "<Object>");
        var resources = new SceneEngine.Resources(folder);
        using var stage = new TestStage(game, resources);
        Assert.Null(resources.Load<SceneObject>("Hat"));
        game.Log.ExpectError("XDocument 'Hat' cannot be read");
        game.Log.ExpectError("SceneObject 'Hat' cannot be read");
        Write("Hat.xml", "<Object/>");
        Assert.NotNull(resources.Load<SceneObject>("Hat"));
    });

    [Fact]
    public void A_game_ends_even_where_its_preferences_cannot_be_kept() => TestGame.Run(game =>
    {
        string path = Path.Combine(folder, "preferences");
        Directory.CreateDirectory(path + ".new");
        using (var stage = new TestStage(game, preferences: new Preferences(path)))
            stage.Engine.Preferences.Set("Quality", 1);
        game.Log.ExpectError("preferences cannot be saved");
    });

    [Fact]
    public void Preferences_are_written_as_soon_as_the_disk_takes_them() => TestGame.Run(game =>
    {
        string path = Path.Combine(folder, "preferences");
        Directory.CreateDirectory(path + ".new");
        using var stage = new TestStage(game, preferences: new Preferences(path));
        stage.Engine.Preferences.Set("Quality", 1);
        stage.Seconds(3);
        game.Log.ExpectError("preferences cannot be saved");

        Directory.Delete(path + ".new");
        stage.Seconds(2);
        Assert.Equal(1, new Preferences(path).GetInt("Quality"));
    });

    [Fact]
    public void Preferences_outlive_the_game_and_damage() => TestGame.Run(game =>
    {
        string path = Path.Combine(folder, "preferences");
        using (var stage = new TestStage(game, preferences: new Preferences(path)))
        {
            var kept = stage.Engine.Preferences;
            kept.Set("ActualGPSPosition ", "2026-01-01T00:00:00");
            kept.Set("Quality", 4);
            kept.Set("zoom", 0.1f);
            kept.Set("gone", 1);
            stage.Frames(1);
            kept.Delete("gone");
        }

        var again = new Preferences(path);
        Assert.Equal(("2026-01-01T00:00:00", 4, 0.1f), (again.GetString("ActualGPSPosition "), again.GetInt("Quality"), again.GetFloat("zoom")));
        Assert.Equal((false, 5), (again.Has("gone"), again.GetInt("gone", 5)));
        Assert.Equal(7, again.GetInt("ActualGPSPosition ", 7));

        // The file before the last change is still there.
        using (var stage = new TestStage(game, preferences: again))
            again.Set("Quality", 1);
        File.WriteAllLines(path, ["{ half"]);
        Assert.Equal(4, new Preferences(path).GetInt("Quality"));

        // Not every editor writes a file as the game does.
        File.WriteAllText(path, """{ "Quality": 2 }""", Encoding.Unicode);
        Assert.Equal(2, new Preferences(path).GetInt("Quality"));
    });

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private void Write(string name, string text)
    {
        string path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllLines(path, [text]);
    }

    private sealed class GhostLook
    {
        public float Height { get; set; }

        public Color Tint { get; set; }

        public Curve Rise { get; set; } = new();

        public SceneObject? Hat { get; set; }
    }
}
