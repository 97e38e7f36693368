using System.Collections.Concurrent;
using LibCore.Running;

namespace RuvAzor.Host;

/// <summary>
/// The player's files. They are written on a worker thread, in the order of the calls; whoever reads waits for what is still to be written.
/// </summary>
public sealed class PlayerFiles(ISystemDataProvider system)
{
    private readonly ConcurrentQueue<Order> orders = new();
    private readonly Lock writing = new();
    private readonly HashSet<string> failing = [];

    /// <summary>
    /// False when the file could not be written; the old content then stays. The log tells the reason behind <paramref name="errorTitle"/>,
    /// but not again as long as the file keeps failing.
    /// </summary>
    public async Task<bool> WriteAsync(string fileName, byte[] bytes, string errorTitle)
    {
        var order = new Order(fileName, bytes);
        orders.Enqueue(order);
        await MainThread.Current.RunAside(Finish);
        if (order.Failure == null)
            failing.Remove(fileName);
        else if (failing.Add(fileName))
            DebugEx.DefaultLog.LogError(errorTitle + order.Failure.Message);
        return order.Failure == null;
    }

    public string[] ProfileFileNames()
    {
        Finish();
        return system.GetProfileFileNames();
    }

    public bool Exists(string fileName)
    {
        Finish();
        return system.FileExists(fileName);
    }

    public byte[] Read(string fileName)
    {
        Finish();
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
        system.DeleteFile(fileName);
    }

    /// <summary>Returns when everything is written.</summary>
    public void Finish()
    {
        lock (writing)
        {
            while (orders.TryDequeue(out var order))
                Write(order);
        }
    }

    private void Write(Order order)
    {
        try
        {
            using var file = system.WriteFile(order.FileName);
            file.Write(order.Bytes);
        }
        catch (Exception ex)
        {
            order.Failure = ex;
        }
    }

    private sealed class Order(string fileName, byte[] bytes)
    {
        public string FileName => fileName;

        public byte[] Bytes => bytes;

        public Exception? Failure { get; set; }
    }
}
