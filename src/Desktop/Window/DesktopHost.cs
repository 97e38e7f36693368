using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using SceneEngine;

namespace Desktop.Window;

/// <summary>What the game asks of the computer it runs on.</summary>
public sealed class DesktopHost : IHost
{
    private volatile bool hasQuit;

    public string SystemLanguage => CultureInfo.CurrentUICulture.TwoLetterISOLanguageName is { Length: 2 } and not "iv" and var language ? language : "en";

    /// <summary>The game wants to end.</summary>
    public bool HasQuit => hasQuit;

    public void Quit() => hasQuit = true;

    public void OpenUrl(string url)
    {
        // Whatever else a text may hold, it must not start programs.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https" or "mailto"))
        {
            DebugEx.DefaultLog.LogWarning($"'{url}' is not opened: it is no address of a page or a mail");
            return;
        }

        Open(address.AbsoluteUri);
    }

    public bool OpenFile(string path)
    {
        if (Directory.Exists(path) || (File.Exists(path) && Path.GetExtension(path) is ".html" or ".png"))
            return Open(path);
        DebugEx.DefaultLog.LogWarning($"'{path}' is not opened: it is no page, picture or folder");
        return false;
    }

    private static bool Open(string what)
    {
        try
        {
            using var started = Process.Start(new ProcessStartInfo(what) { UseShellExecute = true });
            return true;
        }
        catch (Win32Exception ex)
        {
            DebugEx.DefaultLog.LogWarning($"'{what}' cannot be opened: {ex.Message}");
            return false;
        }
    }
}
