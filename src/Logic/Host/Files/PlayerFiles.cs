using System.Collections.Concurrent;
using LibCore.Running;

namespace RuvAzor.Host;

/// <summary>
/// The player's files. They are written on a worker thread, in the order of the calls; whoever reads waits for what is still to be written.
/// A file that cannot be written is tried again until it can or newer content comes. So long its old content stays on the disk, but nobody reads that.
/// </summary>
public sealed class PlayerFiles(ISystemDataProvider system)
{
    private static readonly TimeSpan RetryPause = TimeSpan.FromSeconds(1);

    private readonly ConcurrentQueue<Order> orders = new();
    private readonly Lock writing = new();
    private readonly List<Order> failed = [];
    private readonly HashSet<string> failing = [];

    /// <summary>Files can no longer be written; told once until they can again.</summary>
    public event Action? OnWriteFailed;

    /// <summary>Ends when the content, or newer content, is on the disk. The log tells once why a file cannot be written.</summary>
    public async Task WriteAsync(string fileName, byte[] bytes, string errorTitle)
    {
        var order = new Order(fileName, bytes);
        orders.Enqueue(order);
        await MainThread.Current.RunAside(Finish);
        while (order is { Failure: { } failure, IsObsolete: false })
        {
            if (failing.Add(fileName))
            {
                DebugEx.DefaultLog.LogError(errorTitle + failure.Message);
                if (failing.Count == 1)
                    OnWriteFailed?.Invoke();
            }

            await MainThread.Current.Delay(RetryPause);
            await MainThread.Current.RunAside(Finish);
        }

        if (order.Failure == null)
            failing.Remove(fileName);
    }

    public string[] ProfileFileNames()
    {
        Finish();
        return system.GetProfileFileNames();
    }

    public bool Exists(string fileName)
    {
        Finish();
        return FindUnwritten(fileName) != null || system.FileExists(fileName);
    }

    /// <summary>False while the disk doesn't take the last content.</summary>
    public bool IsWritten(string fileName)
    {
        Finish();
        return FindUnwritten(fileName) == null;
    }

    public byte[] Read(string fileName)
    {
        Finish();
        if (FindUnwritten(fileName) is { } order)
            return order.Bytes;
        using var file = system.ReadFile(fileName);
        using var bytes = new MemoryStream();
        file.CopyTo(bytes);
        return bytes.ToArray();
    }

    public void Copy(string fileName, string copyName)
    {
        byte[] bytes = Read(fileName);
        using var copy = system.WriteFile(copyName);
        copy.Write(bytes);
    }

    public void Delete(string fileName)
    {
        Finish();
        Forget(fileName);
        system.DeleteFile(fileName);
    }

    /// <summary>Deletes everything in a folder below the player's.</summary>
    public void DeleteFolder(string folderName)
    {
        Finish();
        system.DeleteFolder(folderName);
    }

    /// <summary>Returns when everything is written that can be; false when something can't.</summary>
    public bool Finish()
    {
        lock (writing)
        {
            failed.RemoveAll(TryWrite);
            while (orders.TryDequeue(out var order))
            {
                Forget(order.FileName);
                if (!TryWrite(order))
                    failed.Add(order);
            }

            return failed.Count == 0;
        }
    }

    private Order? FindUnwritten(string fileName)
    {
        lock (writing)
            return failed.Find(x => x.FileName == fileName);
    }

    private void Forget(string fileName)
    {
        lock (writing)
        {
            foreach (var order in failed.Where(x => x.FileName == fileName))
                order.IsObsolete = true;
            failed.RemoveAll(x => x.IsObsolete);
        }
    }

    private bool TryWrite(Order order)
    {
        try
        {
            // The disk takes it when the file is closed; the main thread may ask before.
            using (var file = system.WriteFile(order.FileName))
                file.Write(order.Bytes);
            order.Failure = null;
        }
        catch (Exception ex)
        {
            order.Failure = ex;
        }

        return order.Failure == null;
    }

    private sealed class Order(string fileName, byte[] bytes)
    {
        public string FileName => fileName;

        public byte[] Bytes => bytes;

        public Exception? Failure { get; set; }

        public bool IsObsolete { get; set; }
    }
}
