namespace LibCore;

/// <summary>Where log lines go. Called from any thread.</summary>
public interface IDebugExLogger
{
    string FormatTag(string tag);

    void LogError(string tag, string msg);

    void LogError(string tag, Exception ex);

    void LogWarning(string tag, string msg);

    void Log(string tag, string msg);

    void Log(string tag, string msg, object? obj);

    void LogColored(string tag, string msg, string hexColor);
}
