namespace OrvikClient.Platform;

/// <summary>What would go to the analytics services stands in a file beside the player's others; nothing leaves the computer.</summary>
internal sealed class AnalyticsFile : IDisposable
{
    private readonly StreamWriter? file;

    public AnalyticsFile(string path)
    {
        try
        {
            file = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read)) { AutoFlush = true };
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            DebugEx.DefaultLog.LogWarning($"Analytics are not kept: {ex.Message}");
        }
    }

    public void Write(IAnalyticsController service, string eventName, IReadOnlyDictionary<string, object?> values) =>
        file?.WriteLine($"{service.GetPluginType} '{eventName}' {AnalyticsController.DumpValueRecursive(values)}");

    public void Dispose() => file?.Dispose();
}
