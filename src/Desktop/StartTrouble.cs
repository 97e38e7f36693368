using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Whoever starts the game by its icon has no console, so a dialog tells him what is wrong. Windows gives a program with a window none even when it is
/// started from a command line; there it joins the one that is there.
/// </summary>
internal static partial class StartTrouble
{
    private const string Title = "RuvAzor";
    private const int OfParent = -1;
    private const uint ErrorIcon = 0x10;

    private static readonly string[] MacScript = ["on run texts", "display alert (item 1 of texts) message (item 2 of texts)", "end run"];

    private static bool hasConsole = true;

    public static void FindConsole() => hasConsole = OperatingSystem.IsWindows() ? AttachConsole(OfParent) : HasTerminal();

    /// <summary>For what the console has been told.</summary>
    public static void Show(string message)
    {
        if (hasConsole)
            return;
        if (OperatingSystem.IsWindows())
            _ = MessageBox(0, message, Title, ErrorIcon);
        else
            _ = DialogsFor(message).Any(TryStart);
    }

    /// <summary>The system's own, or what one desktop has and another lacks.</summary>
    private static ProcessStartInfo[] DialogsFor(string message) => OperatingSystem.IsMacOS()
        ? [new("osascript", [.. MacScript.SelectMany(static x => new[] { "-e", x }), Title, message])]
        :
        [
            new("zenity", ["--error", "--no-markup", "--title", Title, "--text", message]),
            new("kdialog", ["--title", Title, "--error", message]),
            new("xmessage", ["-center", message]),
            new("notify-send", ["--", Title, message]),
        ];

    /// <summary>The dialog stays when the game has ended.</summary>
    private static bool TryStart(ProcessStartInfo program)
    {
        try
        {
            using var started = Process.Start(program);
            return started != null;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    private static bool HasTerminal()
    {
        try
        {
            File.OpenHandle("/dev/tty").Dispose();
            return true;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint window, string text, string title, uint kind);
}
