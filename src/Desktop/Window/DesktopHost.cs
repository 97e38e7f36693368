using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using LibCore.Running;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Window;

/// <summary>What the game asks of the computer it runs on.</summary>
public sealed class DesktopHost : IHost
{
    private const int SecondsToFail = 3;

    private static readonly string[] MacScript = ["on run texts", "display notification (item 2 of texts) with title (item 1 of texts)", "end run"];

    private volatile bool hasQuit;

    public string SystemLanguage => CultureInfo.CurrentUICulture.TwoLetterISOLanguageName is { Length: 2 } and not "iv" and var language ? language : "en";

    public string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    /// <summary>The game wants to end.</summary>
    public bool HasQuit => hasQuit;

    public void ClearUp(bool isPlaying)
    {
        if (isPlaying)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        else
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }

    public void Quit() => hasQuit = true;

    public Task<bool> OpenUrlAsync(string url)
    {
        // Whatever else a text may hold, it must not start programs.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https" or "mailto"))
        {
            DebugEx.DefaultLog.LogWarning($"'{url}' is not opened: it is no address of a page or a mail");
            return Task.FromResult(false);
        }

        return MainThread.Current.RunAside(() => Open(address.AbsoluteUri, SecondsToFail));
    }

    public bool OpenFile(string path)
    {
        if (Directory.Exists(path) || (File.Exists(path) && Path.GetExtension(path) is ".html" or ".png"))
            return Open(path, secondsToFail: 0);
        DebugEx.DefaultLog.LogWarning($"'{path}' is not opened: it is no page, picture or folder");
        return false;
    }

    public void ShowNotice(string title, string text) => _ = MainThread.Current.RunAside(() =>
    {
        if (FindNoticeProblem(title, text) is { } problem)
            DebugEx.DefaultLog.LogWarning($"The notice '{text}' is not shown: {problem}");
    });

    /// <summary>Has the system show it. Texts go to its program as they are: no shell reads them.</summary>
    private static string? FindNoticeProblem(string title, string text)
    {
        ProcessStartInfo? program = OperatingSystem.IsLinux() ? new("notify-send", ["--", title, text])
            : OperatingSystem.IsMacOS() ? new("osascript", [.. MacScript.SelectMany(static x => new[] { "-e", x }), title, text])
            : null;
        if (program == null)
            return "this system has nothing for it";
        try
        {
            using var started = Process.Start(program)!;
            started.WaitForExit();
            return started.ExitCode == 0 ? null : $"{program.FileName} ended with {started.ExitCode}";
        }
        catch (Win32Exception ex)
        {
            return ex.Message;
        }
    }

    /// <param name="secondsToFail">Who looks for the right program gets so long to say that there is none.</param>
    private static bool Open(string what, int secondsToFail)
    {
        try
        {
            using var started = Process.Start(new ProcessStartInfo(what) { UseShellExecute = true });
            if (started == null || !started.WaitForExit(TimeSpan.FromSeconds(secondsToFail)) || started.ExitCode == 0)
                return true;
            DebugEx.DefaultLog.LogWarning($"'{what}' cannot be opened: what looks for its program ended with {started.ExitCode}");
            return false;
        }
        catch (Win32Exception ex)
        {
            DebugEx.DefaultLog.LogWarning($"'{what}' cannot be opened: {ex.Message}");
            return false;
        }
    }
}
