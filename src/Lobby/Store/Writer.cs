using System.Data.Common;
using System.Threading.Channels;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace RuvAzor.Lobby;

/// <summary>
/// The one that changes the database. It takes all changes that wait into one transaction, and their callers go on when that is on the disk:
/// so the disk has no more to do with many players than with a few. PostgreSQL may be far away: there several transactions are under way.
/// </summary>
internal sealed class Writer(Database database, ILogger<Writer> log) : BackgroundService
{
    private const int MostWaiting = 5000, MostAtOnce = 500, TransactionsOnPostgres = 8;

    private readonly Channel<Change> waiting =
        Channel.CreateBounded<Change>(new BoundedChannelOptions(MostWaiting) { SingleReader = database.File != null, FullMode = BoundedChannelFullMode.Wait });

    /// <summary>
    /// Makes a change. It may run more than once, and the run before may have been made nevertheless. Whoever has hung up while he waited is left out.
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
        await using var ahead = database.File == null ? null : new WriteAheadLog(database, log);
        await Task.WhenAll(Enumerable.Range(0, ahead == null ? TransactionsOnPostgres : 1).Select(_ => WriteAsync(ahead)));
    }

    private async Task WriteAsync(WriteAheadLog? ahead)
    {
        await using var committer = new Committer(database, ahead);
        while (await waiting.Reader.WaitToReadAsync(CancellationToken.None))
        {
            var changes = Take();
            if (changes.Count == 0)
                continue;
            var failure = await committer.CommitAsync(changes);

            // One bad change must not take the others with it; a database that is away fails them all.
            bool isOneBad = failure != null && changes.Count > 1 && failure is not DbException { IsTransient: true };
            foreach (var change in changes)
                change.End(isOneBad ? await committer.CommitAsync([change]) : failure);
        }
    }

    /// <summary>In the order of the players, so that two writers over one database don't wait for each other in a circle.</summary>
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
}
