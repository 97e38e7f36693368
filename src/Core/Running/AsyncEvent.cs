namespace LibCore;

/// <summary>
/// An event that any number of waiters wait for. Once fired it stays fired until it is reset; a reset sends the waiters of an event
/// not yet fired away cancelled.
/// </summary>
public sealed class AsyncEvent
{
    private TaskCompletionSource<bool> tcs = new();

    public void FireEvent() => tcs.TrySetResult(true);

    public void Reset() => Interlocked.Exchange(ref tcs, new()).TrySetCanceled();

    public Task WaitAsync() => tcs.Task;

    /// <summary>A cancelled token ends this wait only.</summary>
    public Task WaitAsync(CancellationToken ct) =>
        ct.IsCancellationRequested ? Task.FromCanceled(ct) : tcs.Task.WaitAsync(ct);
}
