using System.Globalization;
using System.Reflection;
using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Map;
using SceneEngine;

namespace Desktop;

/// <summary>A game from its first frame to its last, with or without a window.</summary>
public sealed class RunningGame : IDisposable
{
    /// <summary>The loading screen, from which the game goes on by itself.</summary>
    private const string FirstScene = "Start";

    private readonly MainThread thread;

    /// <exception cref="StartException">The game cannot begin; the message tells the player why.</exception>
    public RunningGame(StartOptions options, IHost host, GameFolder folder, TimeProvider time)
    {
        // Numbers are written in one way, whatever the system's is; the language is that of CurrentUICulture.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        thread = MainThread.Install(time, options.Seed);
        FontFace.Prepare();
        DebugEx.Init(folder.Log);
        if (!Directory.Exists(options.ResourceFolder))
        {
            string advice = options.IsLive ? "--live works in the folder that holds content/." : "Unpack the whole folder, or build it with ./play.sh.";
            throw new StartException($"The game's resources are missing: {options.ResourceFolder}\n{advice}");
        }

        // Templates name the game's classes, which are known once their assembly is there.
        Assembly.Load("Game");
        Engine = new Engine(new Resources(options.ResourceFolder), new Preferences(Path.Combine(options.DataFolder, "preferences.json")))
        {
            Host = host,
            DataFolder = options.DataFolder,
        };
        GlobalSettings.Lobby.Value = options.Lobby;
        if (options.Tiles != null)
            MapSource.Name.Value = options.Tiles;
        string scene = options.Scene ?? (Engine.Resources.NamesIn("Scenes").Contains("Scenes/" + FirstScene) ? FirstScene : "Gallery");
        if (!Engine.Scenes.Load(scene))
            throw new StartException($"There is no scene '{scene}' that can be read; the log in {options.DataFolder} says more.");

        // The window needs as long to open, and leaves the processor's other cores alone.
        Engine.PrepareComponents();
        if (options.IsLive)
            new SceneObject(nameof(LiveContent)).AddComponent<LiveContent>();
        if (options.At is { } place)
            MapLocationController.BringTo(new Coordinates(place.Latitude, place.Longitude));
    }

    public Engine Engine { get; }

    public void Step(float seconds) => Engine.Step(seconds);

    public void Dispose()
    {
        Engine.Dispose();
        DebugEx.Init(null);
        thread.Dispose();
    }
}
