namespace RuvAzor.Lobby;

/// <summary>A change of one player's that waits to be made.</summary>
internal sealed record Change(long Player, Func<Batch, Task> Work, CancellationToken Cancel)
{
    /// <summary>Whoever waits for it goes on elsewhere: the writer has no time for him.</summary>
    public TaskCompletionSource Done { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public void End(Exception? failure)
    {
        if (failure == null)
            Done.TrySetResult();
        else
            Done.TrySetException(failure);
    }
}
