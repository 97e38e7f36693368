using LibCore.Running;

namespace RuvAzor.Host;

/// <summary>Brings work to the main thread, from wherever it comes.</summary>
public static class AsyncHelper
{
    // Follows the game's work to its worker threads.
    private static readonly AsyncLocal<IAsyncHelper?> Followed = new();

    private static readonly PerGame<IAsyncHelper?> Own = new(() => null);

    public static SynchronizationContext MainThread =>
        Helper?.MainThreadCtx ?? throw new InvalidOperationException("The main thread is not known yet");

    public static string ThreadInfo => $"current=#{Environment.CurrentManagedThreadId} main={Helper?.ToString() ?? "n/a"}";

    private static IAsyncHelper? Helper => LibCore.Running.MainThread.IsInstalled ? Own.Value : Followed.Value;

    /// <summary>Called once by the application, on the main thread, before any other game code runs.</summary>
    public static void Init(IAsyncHelper h)
    {
        Own.Value = h;
        Followed.Value = h;
    }

    public static void DumpThread() => DebugEx.DefaultLog.Log(ThreadInfo);

    /// <summary>Runs the action inside the call when this is the main thread already. A failure is logged; the task always ends well.</summary>
    public static async Task RunInMainThread(Action action)
    {
        await MainThread;
        DebugEx.DefaultLog.Try(action);
    }

    public static Task RunInMainThread<T>(Action<T> action, T arg) => RunInMainThread(() => action(arg));

    public static Task RunInMainThread<T1, T2>(Action<T1, T2> action, T1 arg1, T2 arg2) =>
        RunInMainThread(() => action(arg1, arg2));

    public static Task RunInMainThread<T1, T2, T3>(Action<T1, T2, T3> action, T1 arg1, T2 arg2, T3 arg3) =>
        RunInMainThread(() => action(arg1, arg2, arg3));

    /// <summary>Starts the function on a worker thread without waiting for it.</summary>
    public static void Run(Func<Task>? func)
    {
        if (func != null)
            LibCore.Running.MainThread.Current.RunAside(() => func().RunInParrallel(configureAwait: true)).RunInParrallel(configureAwait: true);
    }
}
