using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;

namespace LobbyTests;

internal sealed class RecordingLog : ILoggerProvider, ILogger
{
    private readonly ConcurrentQueue<(LogLevel Level, string Text)> lines = new();
    private readonly ConcurrentQueue<string> expected = new();
    private readonly ConcurrentQueue<(string Text, TaskCompletionSource Seen)> awaited = new();

    public IEnumerable<string> Errors => lines.Where(x => x.Level >= LogLevel.Error && !expected.Any(x.Text.Contains)).Select(x => x.Text);

    public bool Forget(string text)
    {
        bool isThere = Errors.Any(x => x.Contains(text));
        expected.Enqueue(text);
        return isThere;
    }

    /// <summary>Ends with the next line that has this text in it.</summary>
    public Task NextAsync(string text)
    {
        var seen = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        awaited.Enqueue((text, seen));
        return seen.Task;
    }

    public ILogger CreateLogger(string categoryName) => this;

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public bool IsEnabled(LogLevel logLevel) => true;

    public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter) =>
        Add(logLevel, $"{formatter(state, exception)} {exception}");

    public void Dispose()
    {
    }

    private void Add(LogLevel level, string text)
    {
        lines.Enqueue((level, text));
        foreach (var (awaitedText, seen) in awaited)
        {
            if (text.Contains(awaitedText))
                seen.TrySetResult();
        }
    }
}
