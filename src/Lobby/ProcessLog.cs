using Microsoft.Extensions.Logging;

namespace RuvAzor.Lobby;

/// <summary>Brings what the shared rooms have to say into the service's log.</summary>
internal sealed class ProcessLog(ILogger log) : IDebugExLogger
{
    public string FormatTag(string tag) => tag;

    public void LogError(string tag, string msg) => log.LogError("{Tag}: {Message}", tag, msg);

    public void LogError(string tag, Exception ex) => log.LogError(ex, "{Tag}", tag);

    public void LogWarning(string tag, string msg) => log.LogWarning("{Tag}: {Message}", tag, msg);

    public void Log(string tag, string msg) => log.LogInformation("{Tag}: {Message}", tag, msg);

    public void Log(string tag, string msg, object? obj) => log.LogInformation("{Tag}: {Message} {Object}", tag, msg, obj);

    public void LogColored(string tag, string msg, string hexColor) => Log(tag, msg);
}
