namespace OrvikClient.Platform;

/// <summary>
/// What would go to the analytics services stands in a file beside the player's others; nothing leaves the computer. When the disk is full, it ends there,
/// and the game goes on.
/// </summary>
internal sealed class AnalyticsFile : IDisposable
{
    private StreamWriter? file;

    public AnalyticsFile(string path)
    {
        try
        {
            // Nothing waits in the stream, so closing it can't fail.
            file = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0)) { AutoFlush = true };
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            GiveUp(ex);
        }
    }

    public void Write(IAnalyticsController service, string eventName, IReadOnlyDictionary<string, object?> values)
    {
        try
        {
            file?.WriteLine($"{service.GetPluginType} '{eventName}' {AnalyticsController.DumpValueRecursive(values)}");
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            GiveUp(ex);
        }
    }

    public void Dispose() => file?.Dispose();

    private void GiveUp(Exception reason)
    {
        DebugEx.DefaultLog.LogWarning($"Analytics are not kept: {reason.Message}");
        file?.Dispose();
        file = null;
    }
}
