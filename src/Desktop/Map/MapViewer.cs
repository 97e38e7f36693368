using System.Globalization;
using System.Numerics;
using Desktop.Drawing;
using LibCore.Running;
using MapKit;
using Raylib_cs;
using Color = Raylib_cs.Color;

namespace Desktop.Map;

/// <summary>
/// Shows the map alone, to judge its look and its speed. W A S D walk, Q E turn, Tab changes the look, the wheel the pose.
/// With --shot it saves a picture and ends; with --walk it walks so many metres, prints the frame times and ends.
/// </summary>
internal sealed class MapViewer
{
    private static readonly string[] Poses = ["near", "normal", "far", "overview"];

    private static readonly (string Name, MapLook Look)[] Looks =
        [("day", MapLooks.ByDay), ("night", MapLooks.ByNight), ("stone", MapLooks.StoneWorld)];

    private readonly Options options;
    private readonly TileMap map;
    private readonly MapRenderer renderer;
    private readonly List<double> frameTimes = [];
    private GridPoint origin;
    private Vector3 player;
    private float heading;
    private int look;
    private int pose;
    private float time;
    private GridPoint loadedAt;
    private Task loading;

    private MapViewer(Options options, TileMap map, MapRenderer renderer)
    {
        this.options = options;
        this.map = map;
        this.renderer = renderer;
        origin = options.At;
        heading = options.Heading;
        look = Array.FindIndex(Looks, x => x.Name == options.Preset);
        pose = Array.IndexOf(Poses, options.Pose);
        loadedAt = origin;
        loading = map.LoadAsync(origin);
    }

    public static int Run(string[] args)
    {
        var options = new Options(args);
        using var thread = MainThread.Install(TimeProvider.System, seed: 1);
        DebugEx.Init(new ConsoleLog());
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(options.Shot != null ? ConfigFlags.Msaa4xHint : ConfigFlags.ResizableWindow);
        Raylib.InitWindow(options.Width, options.Height, "Map");
        Gl.Load();
        using (var source = TileSources.Open(options.Tiles, Path.Combine(Path.GetTempPath(), "map-tiles")))
        using (var font = Typefaces.Load(new SceneEngine.Resources(new StartOptions().ResourceFolder)))
        using (var renderer = new MapRenderer(font))
        {
            var map = new TileMap(source) { Range = options.Range, Language = options.Language };
            new MapViewer(options, map, renderer).Play(thread);
        }

        Raylib.CloseWindow();
        return 0;
    }

    private void Play(MainThread thread)
    {
        bool isReady = false;
        int settled = 0;
        float walked = 0;
        while (!Raylib.WindowShouldClose())
        {
            long start = thread.Time.GetTimestamp();
            thread.Pump();
            float seconds = options.IsAutomatic ? 1 / 30f : Raylib.GetFrameTime();
            time += seconds;
            if (isReady && options.Walk > 0)
                walked += Walk(new Vector3(0, 0, options.Speed * seconds));
            else if (!options.IsAutomatic)
                Steer(seconds);
            Follow();
            Draw();

            // A few frames later the shadows are there as well.
            settled = loading.IsCompleted && renderer.IsComplete ? settled + 1 : 0;
            isReady |= settled > 5;
            if (options.Shot != null && isReady)
            {
                Raylib.TakeScreenshot(options.Shot);
                return;
            }

            Raylib.EndDrawing();
            if (isReady && options.Walk > 0)
                frameTimes.Add(thread.Time.GetElapsedTime(start).TotalMilliseconds);
            if (options.Walk > 0 && walked >= options.Walk)
            {
                Report();
                return;
            }
        }
    }

    private void Draw()
    {
        var frame = new MapFrame
        {
            Camera = MapPose.Of(Poses[pose]).LookAt(player, heading),
            Origin = origin,
            Player = player,
            Watched = [new(player, 4)],
            Look = Looks[look].Look,
            Time = time,
            Aspect = Raylib.GetRenderWidth() / (float)Raylib.GetRenderHeight(),
        };
        renderer.Prepare(frame, map);
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        renderer.DrawSolids();
        renderer.DrawGround();
        Rlgl.DisableDepthTest();
        int size = Raylib.GetRenderHeight() / 90;
        Raylib.DrawText(map.Credit.Replace("©", "(c)"), size, Raylib.GetRenderHeight() - (2 * size), size, Color.DarkGray);
        Rlgl.DrawRenderBatchActive();
    }

    /// <summary>Keeps the map under the player and the scene's zero point near him.</summary>
    private void Follow()
    {
        var here = new GridPoint(origin.X + (player.X / GridPoint.TileEdge), origin.Y - (player.Z / GridPoint.TileEdge));
        if (player.Length() > 1000)
        {
            origin = here;
            player = Vector3.Zero;
        }

        var (east, south) = loadedAt.MetresTo(here);
        if (loading.IsCompleted && double.Hypot(east, south) > 50)
        {
            loadedAt = here;
            loading = map.LoadAsync(here);
        }
    }

    private void Steer(float seconds)
    {
        float Key(KeyboardKey key) => Raylib.IsKeyDown(key) ? 1 : 0;
        heading += (Key(KeyboardKey.E) - Key(KeyboardKey.Q)) * 90 * seconds;
        Walk(new Vector3(Key(KeyboardKey.D) - Key(KeyboardKey.A), 0, Key(KeyboardKey.W) - Key(KeyboardKey.S)) * (options.Speed * seconds));
        if (Raylib.IsKeyPressed(KeyboardKey.Tab))
            look = (look + 1) % Looks.Length;
        pose = Math.Clamp(pose - Math.Sign(Raylib.GetMouseWheelMove()), 0, Poses.Length - 1);
    }

    /// <summary>Moves the player by metres to his right and ahead.</summary>
    private float Walk(Vector3 step)
    {
        player += Vector3.Transform(step, Matrix4x4.CreateRotationY(heading * MathF.PI / 180));
        return step.Length();
    }

    private void Report()
    {
        frameTimes.Sort();
        double At(double part) => frameTimes[(int)((frameTimes.Count - 1) * part)];
        Console.WriteLine(FormattableString.Invariant(
            $"{frameTimes.Count} frames: median {At(0.5):f1} ms, 99 % under {At(0.99):f1}, slowest {At(1):f1}; {Environment.WorkingSet / 1e6:f0} MB"));
    }

    private sealed class Options(string[] args)
    {
        public GridPoint At => Text("--at", "") is { Length: > 0 } place
            ? GridPoint.Of(StartOptions.ParsePlace(place))
            : TutorialMap.Place;

        public string Tiles => Text("--tiles", "town");

        public string Preset => Text("--preset", "day");

        public string Pose => Text("--pose", "normal");

        public string? Shot => Text("--shot", "") is { Length: > 0 } file ? file : null;

        public string Language => Text("--language", "en");

        public float Heading => (float)Number(Text("--heading", "0"));

        public float Walk => (float)Number(Text("--walk", "0"));

        public float Speed => (float)Number(Text("--speed", "12"));

        public double Range => Number(Text("--range", "600"));

        public int Width => (int)Number(Text("--width", "540"));

        public int Height => (int)Number(Text("--height", "960"));

        public bool IsAutomatic => Shot != null || Walk > 0;

        private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

        private string Text(string name, string otherwise)
        {
            int index = Array.IndexOf(args, name);
            return index >= 0 && index + 1 < args.Length ? args[index + 1] : otherwise;
        }
    }

    private sealed class ConsoleLog : IDebugExLogger
    {
        public string FormatTag(string tag) => tag;

        public void Log(string tag, string msg) => Console.WriteLine($"{tag}: {msg}");

        public void Log(string tag, string msg, object? obj) => Log(tag, $"{msg} {obj}");

        public void LogColored(string tag, string msg, string hexColor) => Log(tag, msg);

        public void LogWarning(string tag, string msg) => Log(tag, msg);

        public void LogError(string tag, string msg) => Log(tag, msg);

        public void LogError(string tag, Exception ex) => Log(tag, ex.ToString());
    }
}
