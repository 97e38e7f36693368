using System.Text;

namespace Desktop;

/// <summary>
/// Every line goes to a file in the player's folder; errors are also told on the console. Whatever is written, and even when the disk is full,
/// the game goes on.
/// </summary>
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
            var stream = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
            file = new StreamWriter(stream, new UTF8Encoding(encoderShouldEmitUTF8Identifier: false)) { AutoFlush = true };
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
            TryWriteToFile(line);
            if (isError)
                Console.Error.WriteLine(line);
        }

        Written?.Invoke(line, isError);
    }

    private void TryWriteToFile(string line)
    {
        try
        {
            if (file?.BaseStream is { CanWrite: true })
                file.WriteLine(line);
        }
        catch (IOException)
        {
            // A log that can't be written can't tell of it either.
        }
    }
}
