using System.Runtime.InteropServices;

namespace Desktop.Window;

/// <summary>Finds out whether there is a screen before a window is opened: without one, opening it would kill the program.</summary>
internal static partial class Display
{
    /// <exception cref="StartException">There is no screen.</exception>
    public static void Check()
    {
        if (!OperatingSystem.IsLinux())
            return;
        nint display;
        try
        {
            display = XOpenDisplay(null);
        }
        catch (DllNotFoundException)
        {
            throw new StartException("The system lacks libX11; on Debian and Ubuntu: apt-get install libx11-6 libgl1");
        }

        if (display == 0)
        {
            string name = Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 } text ? $"the display {text} does not answer" : "there is no display";
            throw new StartException($"No window can be opened: {name}.");
        }

        XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
