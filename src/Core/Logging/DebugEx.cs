namespace LibCore;

/// <summary>The logging facade: holds the one installed sink. Without a sink every line is dropped.</summary>
public static class DebugEx
{
    // Follows a game's work to its worker threads, and keeps games that run side by side apart.
    private static readonly AsyncLocal<IDebugExLogger?> Sink = new();

    private static IDebugExLogger? processSink;

    internal static IDebugExLogger? Logger => Sink.Value ?? processSink;

    public static LogCat DefaultLog { get; } = new("");

    public static void Init(IDebugExLogger? logger) => Sink.Value = logger;

    /// <summary>For a program that runs one game or none: the sink of all work that has none of its own.</summary>
    public static void InitProcess(IDebugExLogger logger) => processSink = logger;

    public static LogCat Category(string tag) => new(tag);

    public static void Assert(bool expr)
    {
        if (!expr)
            throw new InvalidOperationException("Assert failed!");
    }

    /// <summary>Colour hints for <see cref="LogCat.LogColored"/>.</summary>
    public static class Color
    {
        public const string Red = "#ff0000";
        public const string Green = "#00ff00";
        public const string Blue = "#0000ff";
        public const string DarkGreen = "#007c00";
        public const string Orange = "#af1f00";
    }
}
