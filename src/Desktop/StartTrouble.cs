using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Windows gives a program with a window no console, not even that of the command line it was started from; and whoever starts it by a double click has
/// none. So it joins the one that is there, and tells in a dialog what is wrong when there is none.
/// </summary>
internal static partial class StartTrouble
{
    private const int OfParent = -1;
    private const uint ErrorIcon = 0x10;

    private static bool hasConsole = true;

    public static void FindConsole()
    {
        if (OperatingSystem.IsWindows())
            hasConsole = AttachConsole(OfParent);
    }

    /// <summary>For what the console has been told.</summary>
    public static void Show(string message)
    {
        if (!hasConsole)
            _ = MessageBox(0, message, "RuvAzor", ErrorIcon);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint window, string text, string title, uint kind);
}
