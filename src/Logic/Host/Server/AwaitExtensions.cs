using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace RuvAzor.Host;

public static class AwaitExtensions
{
    /// <summary>
    /// Lets a task run by itself. Being cancelled is fine; any other failure is logged on the main thread and handed to <paramref name="onError"/>.
    /// </summary>
    public static async void RunInParrallel(this Task task, bool configureAwait, Action<Exception>? onError = null)
    {
        try
        {
            await task.ConfigureAwait(configureAwait);
        }
        catch (OperationCanceledException)
        {
            // Whoever cancelled it knows.
        }
        catch (Exception ex)
        {
            await AsyncHelper.MainThread;
            DebugEx.DefaultLog.LogError("RunInParrallel ERROR!");
            DebugEx.DefaultLog.LogError(ex);
            onError?.Invoke(ex);
        }
    }

    /// <summary>Awaits the exit of a process; the result is its exit code.</summary>
    public static TaskAwaiter<int> GetAwaiter(this Process process) => ExitCodeOf(process).GetAwaiter();

    private static async Task<int> ExitCodeOf(Process process)
    {
        await process.WaitForExitAsync();
        return process.ExitCode;
    }
}
