using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Whoever starts the game while it runs wants to see it: so the one that runs comes to the front, and the new one ends.</summary>
internal static partial class SecondStart
{
    private const int AnyProcess = -1;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <returns>False when no game runs with these files, or none that answers. One that is just ending is awaited.</returns>
    public static bool ShowFirst(string folder)
    {
        if (!GameFolder.IsInUse(folder))
            return false;

        // Windows lets no program come to the front by itself, but the one that the player has just started may pass this right on.
        if (OperatingSystem.IsWindows())
            AllowSetForegroundWindow(AnyProcess);
        string call = GameFolder.CallIn(folder);
        try
        {
            File.Create(call).Dispose();
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return false;
        }

        return SpinWait.SpinUntil(() => !File.Exists(call) || !GameFolder.IsInUse(folder), Patience) && !File.Exists(call);
    }

    [LibraryImport("user32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowSetForegroundWindow(int process);
}
