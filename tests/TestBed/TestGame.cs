using LibCore.Running;

namespace TestBed;

/// <summary>
/// Runs game code the way the game does: on one thread with a pumped context, but by a clock that jumps from timer to timer,
/// so that days pass in moments. The same seed plays the same game. An unexpected error in the log fails the test.
/// </summary>
public sealed class TestGame : IDisposable
{
    private readonly MainThread thread;

    private TestGame(int seed)
    {
        thread = MainThread.Install(Clock, seed);
        DebugEx.Init(Log);
    }

    public VirtualClock Clock { get; } = new();

    public RecordingLogger Log { get; } = new();

    /// <summary>Plays to the end of <paramref name="play"/>. The test itself is not <c>async</c>.</summary>
    public static void Run(Func<TestGame, Task> play, int seed = 1)
    {
        using var game = new TestGame(seed);
        var task = play(game);
        game.RunUntil(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
        if (game.Log.Errors.Count > 0)
            throw new InvalidOperationException("Errors in the log:\n" + string.Join('\n', game.Log.Errors));
    }

    public static void Run(Func<Task> play, int seed = 1) => Run(_ => play(), seed);

    public static void Run(Action<TestGame> play, int seed = 1) => Run(
        game =>
        {
            play(game);
            return Task.CompletedTask;
        },
        seed);

    /// <summary>Lets game time pass until the condition holds; gives up when nothing is left that could change it.</summary>
    public void RunUntil(Func<bool> condition)
    {
        while (!condition())
        {
            if (thread.Pump() > 0)
                continue;
            if (thread.IsBusy)
                thread.WaitForWork(TimeSpan.FromSeconds(30));
            else if (!Clock.FireNext())
                throw new InvalidOperationException("Nothing is left to wait for, and the condition does not hold");
        }
    }

    /// <summary>Lets game time pass, with everything that falls due in it.</summary>
    public void Pass(TimeSpan time)
    {
        var end = Clock.GetUtcNow() + time;
        bool over = false;
        using var timer = Clock.CreateTimer(_ => over = true, null, time, Timeout.InfiniteTimeSpan);
        RunUntil(() => over && Clock.GetUtcNow() >= end);
    }

    public void Dispose()
    {
        DebugEx.Init(null);
        thread.Dispose();
    }
}
