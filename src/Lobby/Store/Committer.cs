using System.Data.Common;
using System.Security.Cryptography;

namespace RuvAzor.Lobby;

/// <summary>Makes changes over a connection of its own.</summary>
internal sealed class Committer(Database database, WriteAheadLog? ahead) : IAsyncDisposable
{
    private const int MostTries = 10;

    private Link? link;

    /// <summary>
    /// Makes all of them together, or none and tells why. What fails only because others were in the way, or because the database has
    /// cut an old connection, is tried again.
    /// </summary>
    public async Task<Exception?> CommitAsync(List<Change> changes)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                link ??= await ConnectAsync();
                await RunAsync(link, changes);
                break;
            }
            catch (Exception ex)
            {
                // Without a connection there is nobody to try again with.
                bool isWorthATry = link != null && ex is DbException { IsTransient: true } && tries < MostTries;
                await DisposeAsync();
                if (!isWorthATry)
                    return ex;

                // Those who were in each other's way come back one by one.
                await Task.Delay(TimeSpan.FromMilliseconds(RandomNumberGenerator.GetInt32(1 << tries)), TimeProvider.System);
            }
        }

        if (ahead != null)
            await ahead.TrimAsync(link, changes.Count);
        return null;
    }

    public async ValueTask DisposeAsync()
    {
        if (link != null)
            await link.DisposeAsync();
        link = null;
    }

    private static async Task RunAsync(Link link, List<Change> changes)
    {
        var batch = new Batch(link);
        await link.TransactAsync(async () =>
        {
            foreach (var change in changes)
                await change.Work(batch);
            await batch.EndAsync();
        });
    }

    private async Task<Link> ConnectAsync()
    {
        var result = await database.ConnectAsync();
        if (ahead != null)
            await WriteAheadLog.PrepareAsync(result);
        return result;
    }
}
