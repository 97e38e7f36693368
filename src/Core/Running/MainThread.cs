using System.Collections.Concurrent;

namespace LibCore.Running;

/// <summary>
/// The main thread of one running game: its queue of work, its clock and its luck.
/// All game code runs here; awaits resume through <see cref="Pump"/>. Several games can run side by side, each on a thread of its own.
/// </summary>
public sealed class MainThread : SynchronizationContext, IDisposable
{
    [ThreadStatic] private static MainThread? current;

    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> queue = new();

    // Never disposed: a worker may still be posting while the game ends.
    private readonly SemaphoreSlim arrived = new(0);
    private readonly SynchronizationContext? previousContext;
    private readonly MainThread? previous;
    private readonly int threadId = Environment.CurrentManagedThreadId;
    private int aside;

    private MainThread(TimeProvider time, int seed)
    {
        Time = time;
        Luck = new Luck(seed);
        previousContext = SynchronizationContext.Current;
        previous = current;
    }

    /// <summary>The game running on this thread.</summary>
    public static new MainThread Current =>
        current ?? throw new InvalidOperationException("No game runs on this thread");

    public static bool IsInstalled => current != null;

    public TimeProvider Time { get; }

    public Luck Luck { get; }

    /// <summary>True while work started by <see cref="RunAside{T}"/> is still running, somebody outside is waited for, or a result waits for the next pump.</summary>
    public bool IsBusy => Volatile.Read(ref aside) > 0 || !queue.IsEmpty;

    /// <summary>Makes the calling thread the main thread of a new game.</summary>
    public static MainThread Install(TimeProvider time, int seed)
    {
        var thread = new MainThread(time, seed);
        current = thread;
        SetSynchronizationContext(thread);
        return thread;
    }

    /// <summary>Runs what was posted before the call; what this work posts waits for the next pump. Returns how much ran.</summary>
    public int Pump()
    {
        int count = queue.Count;
        for (int i = 0; i < count && queue.TryDequeue(out var item); i++)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception ex)
            {
                DebugEx.DefaultLog.LogError(ex);
            }
        }

        return count;
    }

    /// <summary>Runs work without interruption: awaits that it brings to an end go on with the next pump instead of at once.</summary>
    public void RunWithoutWaking(Action work)
    {
        SetSynchronizationContext(new Queued(this));
        try
        {
            work();
        }
        finally
        {
            SetSynchronizationContext(this);
        }
    }

    /// <summary>Blocks until something is posted; only for hosts that have nothing else to do.</summary>
    public bool WaitForWork(TimeSpan limit)
    {
        while (queue.IsEmpty)
        {
            if (!arrived.Wait(limit))
                return !queue.IsEmpty;
        }

        return true;
    }

    public override void Post(SendOrPostCallback d, object? state)
    {
        queue.Enqueue((d, state));
        if (arrived.CurrentCount == 0)
            arrived.Release();
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == threadId)
        {
            d(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Exception? failure = null;
        Post(
            _ =>
            {
                try
                {
                    d(state);
                }
                catch (Exception ex)
                {
                    failure = ex;
                }
                finally
                {
                    done.Set();
                }
            },
            null);
        done.Wait();
        if (failure != null)
            throw new InvalidOperationException(failure.Message, failure);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>
    /// Runs work on a worker thread. It takes plain values and hands back plain values; it sees neither clock nor luck nor any game object.
    /// </summary>
    public Task<T> RunAside<T>(Func<T> work, CancellationToken cancel = default) => RunAside(() => Task.FromResult(work()), cancel);

    /// <summary>The same for work that waits for others.</summary>
    public async Task<T> RunAside<T>(Func<Task<T>> work, CancellationToken cancel = default)
    {
        var done = Task.Factory.StartNew(work, cancel, TaskCreationOptions.DenyChildAttach, TaskScheduler.Default).Unwrap();
        await WaitAside(done);
        return await done;
    }

    /// <summary>Waits for somebody outside the game, such as a server. A test's clock stands still meanwhile.</summary>
    public async Task WaitAside(Task other)
    {
        Interlocked.Increment(ref aside);
        try
        {
            await other;
        }
        finally
        {
            Interlocked.Decrement(ref aside);
        }
    }

    public Task RunAside(Action work, CancellationToken cancel = default) =>
        RunAside(
            () =>
            {
                work();
                return true;
            },
            cancel);

    /// <summary>Waits by the game's clock.</summary>
    public Task Delay(TimeSpan time, CancellationToken cancel = default) => Task.Delay(time, Time, cancel);

    public Task Delay(int milliseconds, CancellationToken cancel = default) =>
        Delay(TimeSpan.FromMilliseconds(milliseconds), cancel);

    /// <summary>For whoever does something again and again; unlike a delay each time, it leaves no garbage.</summary>
    public PeriodicTimer Every(TimeSpan period) => new(period, Time);

    public void Dispose()
    {
        if (current == this)
        {
            current = previous;
            SetSynchronizationContext(previousContext);
        }
    }

    /// <summary>The same queue under another name, so that no await takes it for its own and goes on inside the call.</summary>
    private sealed class Queued(MainThread thread) : SynchronizationContext
    {
        public override void Post(SendOrPostCallback d, object? state) => thread.Post(d, state);

        public override void Send(SendOrPostCallback d, object? state) => thread.Send(d, state);
    }
}
