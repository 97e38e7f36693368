using LibCore.Running;
using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Keeps the notices that are to come, and has the desktop show each at its time. A minimised game plays no frames, but it still waits.</summary>
internal sealed class NoticePlanner
{
    private CancellationTokenSource plan = new();
    private int count;

    /// <summary>No more notices than this are taken.</summary>
    public int Limit { get; set; } = int.MaxValue;

    public void Schedule(string title, string message, int delayInSeconds)
    {
        if (count >= Limit)
            return;
        count++;
        ShowLaterAsync(title, message, TimeSpan.FromSeconds(delayInSeconds), plan.Token).RunInParrallel(configureAwait: true);
    }

    public void CancelAll()
    {
        plan.Cancel();
        plan.Dispose();
        (plan, count) = (new CancellationTokenSource(), 0);
    }

    private static async Task ShowLaterAsync(string title, string message, TimeSpan delay, CancellationToken cancel)
    {
        await MainThread.Current.Delay(delay, cancel);
        Engine.Current.Host.ShowNotice(title, message);
    }
}
