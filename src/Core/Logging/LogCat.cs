namespace LibCore;

/// <summary>One log channel with a short tag; a class that logs holds one in a static field.</summary>
public sealed class LogCat(string tagSrc)
{
    private string? tag;

    public void Log(string msg)
    {
        if (DebugEx.Logger is { } sink)
            sink.Log(Tag(sink), msg);
    }

    public void Log(string msg, object? obj)
    {
        if (DebugEx.Logger is { } sink)
            sink.Log(Tag(sink), msg, obj);
    }

    public void LogWarning(string msg)
    {
        if (DebugEx.Logger is { } sink)
            sink.LogWarning(Tag(sink), msg);
    }

    public void LogError(string msg)
    {
        if (DebugEx.Logger is { } sink)
            sink.LogError(Tag(sink), msg);
    }

    public void LogError(Exception ex)
    {
        if (DebugEx.Logger is { } sink)
            sink.LogError(Tag(sink), ex);
    }

    /// <summary>Does something whose failure must not keep the caller from going on: it is logged. True when it went well.</summary>
    public bool Try(Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (Exception ex)
        {
            LogError(ex);
            return false;
        }
    }

    public void LogColored(string msg, string color)
    {
        if (DebugEx.Logger is { } sink)
            sink.LogColored(Tag(sink), msg, color);
    }

    private string Tag(IDebugExLogger sink) => tag ??= sink.FormatTag(tagSrc);
}
