namespace Desktop;

/// <summary>Every line goes to a file in the player's folder; errors are also told on the console.</summary>
public sealed class GameLog : IDebugExLogger, IDisposable
{
    private readonly Lock guard = new();
    private readonly StreamWriter? file;

    /// <summary>Without a path only errors are told.</summary>
    public GameLog(string? path = null)
    {
        if (path == null)
            return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            file = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log is kept: {ex.Message}");
        }
    }

    /// <summary>A line was written, on whatever thread; true for an error.</summary>
    public event Action<string, bool>? Written;

    public string FormatTag(string tag) => tag.Length == 0 ? "" : $"[{tag}] ";

    public void Log(string tag, string msg) => Write(tag + msg, isError: false);

    public void Log(string tag, string msg, object? obj) => Write($"{tag}{msg} {obj}", isError: false);

    public void LogColored(string tag, string msg, string hexColor) => Log(tag, msg);

    public void LogWarning(string tag, string msg) => Log(tag, msg);

    public void LogError(string tag, string msg) => Write(tag + msg, isError: true);

    public void LogError(string tag, Exception ex) => LogError(tag, ex.ToString());

    public void Dispose()
    {
        lock (guard)
            file?.Dispose();
    }

    private void Write(string line, bool isError)
    {
        lock (guard)
        {
            if (file?.BaseStream is { CanWrite: true })
                file.WriteLine(line);
            if (isError)
                Console.Error.WriteLine(line);
        }

        Written?.Invoke(line, isError);
    }
}
