namespace ContentTool;

internal sealed class ConsoleLogger : IDebugExLogger
{
    public string FormatTag(string tag) => tag.Length == 0 ? "" : $"[{tag}] ";

    public void Log(string tag, string msg) => Console.WriteLine(tag + msg);

    public void Log(string tag, string msg, object? obj) => Console.WriteLine($"{tag}{msg}: {obj}");

    public void LogColored(string tag, string msg, string hexColor) => Log(tag, msg);

    public void LogWarning(string tag, string msg) => Console.Error.WriteLine($"{tag}warning: {msg}");

    public void LogError(string tag, string msg) => Console.Error.WriteLine($"{tag}error: {msg}");

    public void LogError(string tag, Exception ex) => LogError(tag, ex.ToString());
}
