using SceneEngine;

namespace TestBed;

/// <summary>
/// An engine without a screen inside a <see cref="TestGame"/>. Frames pass as the game's clock does, so whatever waits,
/// <c>await</c> included, sees them go by.
/// </summary>
public sealed class TestStage : IDisposable
{
    public const float FrameSeconds = 1 / 64f;

    private const int MostFrames = 1_000_000;

    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(FrameSeconds);

    private static readonly byte[] Font = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Font.ttf"));

    private readonly TestGame game;
    private readonly ITimer timer;

    public TestStage(TestGame game, Resources? resources = null, Preferences? preferences = null, string dataFolder = "")
    {
        this.game = game;
        Engine = new Engine(resources ?? new Resources(), preferences ?? new Preferences()) { DataFolder = dataFolder, Host = Host };

        // Without a theme texts would be as broad as the computer's own fonts, or nothing where it has none.
        if (resources == null)
            Engine.Interface.Theme.Faces.Add("plain", FontFace.FromFile("plain", Font));
        timer = game.Clock.CreateTimer(_ => Step(), null, FrameTime, FrameTime);
    }

    public Engine Engine { get; }

    /// <summary>What the game asked of the program around it.</summary>
    public NoHost Host { get; } = new();

    /// <summary>Plays so many frames.</summary>
    public void Frames(int count = 1)
    {
        int end = Engine.Frame.Count + count;
        game.RunUntil(() => Engine.Frame.Count >= end);
    }

    /// <summary>Plays so many seconds.</summary>
    public void Seconds(float seconds) => Frames((int)MathF.Round(seconds / FrameSeconds));

    /// <summary>Plays until something has happened; gives up after so many seconds, and says so.</summary>
    public void Until(Func<bool> condition, float seconds = 60)
    {
        int end = Engine.Frame.Count + (int)(seconds / FrameSeconds);
        game.RunUntil(() => condition() || Engine.Frame.Count >= end);
        if (!condition())
            throw new InvalidOperationException($"It did not happen within {seconds} seconds");
    }

    /// <summary>For so long the window is minimised: no frame is played, but whatever waits still sees its time come.</summary>
    public void Minimise(TimeSpan time)
    {
        Engine.SetPaused(true);
        timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        game.Pass(time);
        timer.Change(FrameTime, FrameTime);
        Engine.SetPaused(false);
    }

    public void Dispose()
    {
        timer.Dispose();
        Engine.Dispose();
    }

    private void Step()
    {
        if (Engine.Frame.Count >= MostFrames)
            throw new InvalidOperationException("The game waits for something that does not happen");
        Engine.Step(FrameSeconds);
    }
}
