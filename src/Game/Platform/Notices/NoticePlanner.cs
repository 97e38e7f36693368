using LibCore.Running;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Keeps the notices that are to come, and has the desktop show each at its time. A minimised game plays no frames, but it still waits.</summary>
internal sealed class NoticePlanner
{
    /// <summary>A computer that sleeps holds up what waits, but not the date: whoever waits for one looks again and again.</summary>
    private static readonly TimeSpan LongestNap = TimeSpan.FromMinutes(1);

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
        var clock = MainThread.Current.Time;
        var time = clock.GetUtcNow() + delay;
        for (var left = delay; left > TimeSpan.Zero; left = time - clock.GetUtcNow())
            await MainThread.Current.Delay(left < LongestNap ? left : LongestNap, cancel);
        Engine.Current.Host.ShowNotice(title, message);
    }
}
