using System.Collections.Concurrent;

namespace TestBed;

/// <summary>Keeps every log line of a test.</summary>
public sealed class RecordingLogger : IDebugExLogger
{
    private readonly ConcurrentQueue<string> lines = new();
    private readonly ConcurrentQueue<string> errors = new();

    public IReadOnlyCollection<string> Lines => lines;

    public IReadOnlyCollection<string> Errors => errors;

    /// <summary>Takes an error that the test provoked off the list; fails when there is none with this text.</summary>
    public void ExpectError(string text)
    {
        string[] left = [.. errors];
        int found = Array.FindIndex(left, x => x.Contains(text, StringComparison.Ordinal));
        if (found < 0)
            throw new InvalidOperationException($"Expected an error with '{text}', but the log has: {string.Join('\n', left)}");
        errors.Clear();
        foreach (string error in left.Where((_, i) => i != found))
            errors.Enqueue(error);
    }

    public string FormatTag(string tag) => $"[{tag}]";

    public void Log(string tag, string msg) => lines.Enqueue($"{tag} {msg}");

    public void Log(string tag, string msg, object? obj) => Log(tag, $"{msg}: {obj}");

    public void LogColored(string tag, string msg, string hexColor) => Log(tag, msg);

    public void LogWarning(string tag, string msg) => Log(tag, msg);

    public void LogError(string tag, string msg)
    {
        Log(tag, msg);
        errors.Enqueue($"{tag} {msg}");
    }

    public void LogError(string tag, Exception ex) => LogError(tag, ex.ToString());
}
