using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Desktop;

/// <summary>
/// Every line goes to a file in the player's folder; errors are also told on the console. Whatever is written, and even when the disk is full,
/// the game goes on. The log of the game before stays beside it, as <c>.old</c>, and so does what a game that runs for weeks wrote long ago.
/// </summary>
public sealed partial class GameLog : IDebugExLogger, IDisposable
{
    public const int LongestFile = 10_000_000;

    private static readonly JsonSerializerSettings Dump = new()
    {
        Formatting = Formatting.Indented,
        Converters = [new StringEnumConverter()],
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
    };

    /// <summary>What fails in every frame is told once in so long, or it would soon have pushed out of both files what came before.</summary>
    private static readonly TimeSpan RepetitionPause = TimeSpan.FromMinutes(1);

    /// <summary>Different errors that are remembered for that.</summary>
    private const int MostKnownErrors = 100;

    private readonly Lock guard = new();
    private readonly Dictionary<string, (long ToldAt, int Untold)> knownErrors = [];
    private readonly string? path;
    private StreamWriter? file;

    /// <summary>Without a path only errors are told.</summary>
    public GameLog(string? path = null)
    {
        this.path = path;
        BeginFile();
    }

    /// <summary>A line was written, on whatever thread; true for an error.</summary>
    public event Action<string, bool>? Written;

    public string FormatTag(string tag) => tag.Length == 0 ? "" : $"[{tag}] ";

    public void Log(string tag, string msg) => Write("", tag + msg);

    public void Log(string tag, string msg, object? obj) => Log(tag, $"{msg}: {(obj == null ? "<null>" : JsonConvert.SerializeObject(obj, Dump))}");

    public void LogColored(string tag, string msg, string hexColor) => Log(tag, msg);

    public void LogWarning(string tag, string msg) => Write("Warning: ", tag + msg);

    public void LogError(string tag, string msg) => Write("Error: ", tag + msg, isError: true);

    public void LogError(string tag, Exception ex) => LogError(tag, ex.ToString());

    public void Dispose()
    {
        lock (guard)
            file?.Dispose();
    }

    private void Write(string kind, string text, bool isError = false)
    {
        string line = Colors().Replace(text, "");
        lock (guard)
        {
            if (isError && !IsDue(ref line))
                return;
            TryWriteToFile(string.Create(CultureInfo.InvariantCulture, $"{TimeProvider.System.GetLocalNow():HH:mm:ss.fff} {kind}{line}"));
            if (isError)
                Console.Error.WriteLine(line);
        }

        Written?.Invoke(line, isError);
    }

    /// <summary>False when the error has been told a moment ago. The next time it says how often it came meanwhile.</summary>
    private bool IsDue(ref string error)
    {
        long now = Environment.TickCount64;
        string key = error;
        if (knownErrors.TryGetValue(key, out var known) && now - known.ToldAt < RepetitionPause.TotalMilliseconds)
        {
            knownErrors[key] = known with { Untold = known.Untold + 1 };
            return false;
        }

        if (knownErrors.Count >= MostKnownErrors)
            knownErrors.Clear();
        knownErrors[key] = (now, 0);
        if (known.Untold > 0)
            error = string.Create(CultureInfo.InvariantCulture, $"{key}\n(it came {known.Untold} times more since it was last told)");
        return true;
    }

    private void BeginFile()
    {
        if (path == null)
            return;
        try
        {
            file?.Dispose();
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (new FileInfo(path) is { Exists: true, Length: > 0 })
                File.Move(path, path + ".old", overwrite: true);
            var stream = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
            file = new StreamWriter(stream, new UTF8Encoding(encoderShouldEmitUTF8Identifier: false)) { AutoFlush = true };
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log is kept: {ex.Message}");
        }
    }

    private void TryWriteToFile(string line)
    {
        try
        {
            if (file?.BaseStream is not { CanWrite: true } stream)
                return;
            file.WriteLine(line);
            if (stream.Position > LongestFile)
                BeginFile();
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            // A log that can't be written can't tell of it either.
        }
    }

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex Colors();
}
