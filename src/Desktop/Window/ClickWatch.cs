using System.Runtime.InteropServices;

namespace Desktop.Window;

/// <summary>
/// Counts presses of the left mouse button, also those that end before the next frame: of these the window's library tells nothing. Where it
/// cannot watch, it counts none.
/// </summary>
internal sealed unsafe partial class ClickWatch : IDisposable
{
    private const string Xlib = "libX11.so.6";
    private const string Input = "libXi.so.6";
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllMasters = 1;
    private const int LeftButton = 1;

    private readonly nint display;
    private readonly int extension;

    public ClickWatch()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            int major = 2, minor = 0, mask = 1 << RawButtonPress;
            display = XOpenDisplay(null);
            if (display == 0 || XQueryExtension(display, "XInputExtension", out extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
                return;
            var wanted = new EventMask(AllMasters, sizeof(int), (byte*)&mask);
            XISelectEvents(display, XDefaultRootWindow(display), &wanted, 1);
            XFlush(display);
        }
        catch (DllNotFoundException)
        {
            // Then clicks must last a frame.
        }
    }

    /// <summary>The presses since the last call, wherever the mouse was.</summary>
    public int Take()
    {
        if (display == 0)
            return 0;
        int presses = 0;
        long* room = stackalloc long[24];
        var notice = (Notice*)room;
        while (XPending(display) > 0)
        {
            XNextEvent(display, notice);
            if (notice->Type != GenericEvent || notice->Extension != extension || XGetEventData(display, notice) == 0)
                continue;
            if (notice->Kind == RawButtonPress && notice->Data->Button == LeftButton)
                presses++;
            XFreeEventData(display, notice);
        }

        return presses;
    }

    public void Dispose()
    {
        if (display != 0)
            XCloseDisplay(display);
    }

    [LibraryImport(Xlib, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport(Xlib)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(Xlib, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport(Xlib)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(Xlib)]
    private static partial int XFlush(nint display);

    [LibraryImport(Xlib)]
    private static partial int XPending(nint display);

    [LibraryImport(Xlib)]
    private static partial int XNextEvent(nint display, Notice* notice);

    [LibraryImport(Xlib)]
    private static partial int XGetEventData(nint display, Notice* notice);

    [LibraryImport(Xlib)]
    private static partial void XFreeEventData(nint display, Notice* notice);

    [LibraryImport(Input)]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(Input)]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct EventMask(int device, int length, byte* mask)
    {
        public readonly int Device = device;
        public readonly int Length = length;
        public readonly byte* Mask = mask;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Notice
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Cookie;
        public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct RawEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public nuint Time;
        public int Device;
        public int Source;
        public int Button;
    }
}
