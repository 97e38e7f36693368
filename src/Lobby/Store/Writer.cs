using System.Threading.Channels;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace RuvAzor.Lobby;

/// <summary>
/// The one that changes the database. It takes all changes that wait into one transaction, and their callers go on when that is on the disk:
/// so the disk has no more to do with many players than with a few.
/// </summary>
internal sealed class Writer(Database database, ILogger<Writer> log) : BackgroundService
{
    private const int MostWaiting = 5000, MostAtOnce = 500;

    private readonly Channel<Change> waiting =
        Channel.CreateBounded<Change>(new BoundedChannelOptions(MostWaiting) { SingleReader = true, FullMode = BoundedChannelFullMode.Wait });

    private WriteAheadLog? ahead;
    private Link? link;

    /// <summary>
    /// Makes a change. It may run more than once, each time on the state before it. Whoever has hung up while he waited is left out.
    /// </summary>
    /// <exception cref="OverloadException">Too many wait already.</exception>
    public async Task<T> RunAsync<T>(long player, Func<Batch, Task<T>> work, CancellationToken cancel)
    {
        T result = default!;
        var change = new Change(player, async batch => result = await work(batch), cancel);
        if (!waiting.Writer.TryWrite(change))
            throw new OverloadException();
        await change.Done.Task;
        return result;
    }

    /// <summary>Makes the changes that still wait, then ends.</summary>
    public override async Task StopAsync(CancellationToken cancellationToken)
    {
        waiting.Writer.TryComplete();
        await base.StopAsync(cancellationToken);
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        await using var checkpoints = ahead = database.File == null ? null : new WriteAheadLog(database, log);
        while (await waiting.Reader.WaitToReadAsync(CancellationToken.None))
        {
            var changes = Take();
            if (await CommitAsync(changes) is { } failure)
            {
                // One bad change must not take the others with it.
                foreach (var change in changes)
                    change.End(changes.Count == 1 ? failure : await CommitAsync([change]));
            }
            else
            {
                changes.ForEach(x => x.End(null));
            }
        }

        if (link != null)
            await link.DisposeAsync();
    }

    /// <summary>In the order of the players, so that two lobbies over one database don't wait for each other in a circle.</summary>
    private List<Change> Take()
    {
        var changes = new List<Change>();
        while (changes.Count < MostAtOnce && waiting.Reader.TryRead(out var change))
        {
            if (change.Cancel.IsCancellationRequested)
                change.Done.TrySetCanceled(change.Cancel);
            else
                changes.Add(change);
        }

        return [.. changes.OrderBy(x => x.Player)];
    }

    private async Task<Exception?> CommitAsync(List<Change> changes)
    {
        if (changes.Count == 0)
            return null;
        try
        {
            link ??= await ConnectAsync();
            var batch = new Batch(link);
            await link.TransactAsync(async () =>
            {
                foreach (var change in changes)
                    await change.Work(batch);
                await batch.EndAsync();
            });
            if (ahead != null)
                await ahead.TrimAsync(link, changes.Count);
            return null;
        }
        catch (Exception ex)
        {
            log.LogWarning(ex, "{Count} changes failed together", changes.Count);
            // It may be the connection that has failed.
            if (link != null)
                await link.DisposeAsync();
            link = null;
            return ex;
        }
    }

    private async Task<Link> ConnectAsync()
    {
        var result = await database.ConnectAsync();
        if (ahead != null)
            await WriteAheadLog.PrepareAsync(result);
        return result;
    }

    private sealed record Change(long Player, Func<Batch, Task> Work, CancellationToken Cancel)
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
}
