using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop.Window;

/// <summary>
/// Writes what raylib complains about to the game's log. When it finds no screen or no OpenGL it would go on and crash, so the program ends here and
/// says why.
/// </summary>
internal static unsafe class DrawingLog
{
    private const string NoScreen = "GLFW: Failed to initialize GLFW";

    /// <summary>The codes for none at all and for one that is too old.</summary>
    private static readonly string[] NoOpenGL = ["GLFW: Error: 65542 ", "GLFW: Error: 65543 "];

    public static void Begin()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* format, sbyte* values)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)values);
        DebugEx.DefaultLog.LogWarning(text);
        if (text == NoScreen)
            End("there is no X11 display that answers. A Wayland desktop needs Xwayland for it.");
        if (Array.Exists(NoOpenGL, x => text.StartsWith(x, StringComparison.Ordinal)))
            End("the game needs OpenGL 3.3, and the graphics driver here is too old for it or missing.");
    }

    private static void End(string reason)
    {
        string message = $"No window can be opened: {reason}";
        DebugEx.DefaultLog.LogError(message);
        StartTrouble.Show(message);
        Environment.Exit(1);
    }
}
