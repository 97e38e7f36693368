using System.Data.Common;
using Microsoft.Extensions.Logging;

namespace RuvAzor.Lobby;

/// <summary>
/// SQLite writes into a log first and moves that into the file later. Here this happens beside the writer, who only waits for what is left of it
/// when the log has grown large: under steady writing it would never start anew by itself.
/// </summary>
internal sealed class WriteAheadLog : IAsyncDisposable
{
    private const int ChangesBetween = 500, PagesAtMost = 16000;

    private readonly SemaphoreSlim due = new(0);
    private readonly CancellationTokenSource ended = new();
    private readonly Database database;
    private readonly ILogger log;
    private readonly Task moving;
    private int changes;
    private int pages;

    public WriteAheadLog(Database database, ILogger log)
    {
        this.database = database;
        this.log = log;
        moving = MoveAsync();
    }

    public static async Task PrepareAsync(Link writer)
    {
        await writer.RunAsync($"pragma synchronous = full");
        await writer.RunAsync($"pragma wal_autocheckpoint = 0");

        // Bytes. While the file is copied the log only grows; it is cut to this size when it starts anew.
        await writer.RunAsync($"pragma journal_size_limit = 67108864");
    }

    /// <summary>The writer calls it between two transactions.</summary>
    public async Task TrimAsync(Link writer, int newChanges)
    {
        changes += newChanges;
        if (changes < ChangesBetween)
            return;
        changes = 0;
        if (Volatile.Read(ref pages) > PagesAtMost)
            await MoveAsync(writer, $"pragma wal_checkpoint(restart)", x => x.GetInt32(0) == 0 ? 0 : x.GetInt32(1));
        else if (due.CurrentCount == 0)
            due.Release();
    }

    public async ValueTask DisposeAsync()
    {
        await ended.CancelAsync();
        await moving;
        ended.Dispose();
        due.Dispose();
    }

    private async Task MoveAsync()
    {
        await using var link = await database.ConnectAsync();
        try
        {
            while (true)
            {
                await due.WaitAsync(ended.Token);
                await MoveAsync(link, $"pragma wal_checkpoint(passive)", x => x.GetInt32(1));
            }
        }
        catch (OperationCanceledException)
        {
            // The lobby ends.
        }
    }

    /// <summary>What the log holds is safe already, so a failure costs nothing but its room.</summary>
    private async Task MoveAsync(Link link, FormattableString sql, Func<DbDataReader, int> pagesLeft)
    {
        try
        {
            Volatile.Write(ref pages, await link.FirstAsync(sql, pagesLeft));
        }
        catch (DbException ex)
        {
            log.LogError("The write-ahead log could not be moved into the file: {Reason}", ex.Message);
        }
    }
}
