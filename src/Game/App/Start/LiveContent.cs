using System.Diagnostics;
using LibCore.Running;
using OrvikClient.Data;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>
/// For those who draw the interface: a changed template or theme is seen while the game runs. The content tool makes the resources, as it does in
/// every build, and the windows that were made with the changed ones are opened anew. All paths begin at the folder that holds <c>content/</c>.
/// </summary>
public sealed class LiveContent : Component
{
    public const string ResourceFolder = "content/bin/resources";

    private const string Templates = "content/templates";
    private const string Themes = "content/interface";

    /// <summary>The build leaves the path of the content tool there.</summary>
    private const string Stamp = "content/obj/resources.stamp";

    /// <summary>Programs write a file in several steps.</summary>
    private const float WritingSeconds = 0.1f;

    private static readonly LogCat Log = new("Live");

    private FileSystemWatcher[] watchers = [];
    private DateTime newest;
    private volatile bool hasChanged;
    private bool isBusy;

    protected override void OnCreate()
    {
        Owner.SurvivesSceneLoad = true;
        newest = AllResources().Max(x => x.LastWriteTimeUtc);
        watchers = [Watch(Templates), Watch(Themes)];
    }

    protected override void OnUpdate()
    {
        if (hasChanged && !isBusy)
            ShowChangesAsync().RunInParrallel(configureAwait: true);

        // Much of the map hangs in its window, so all of it comes anew as soon as it is looked at.
        if (WindowManager.S is { } windows && windows.GetTopWindow<MainWindow>() is { GameFullyLoaded: true } map && windows.IsOutdated(map)
            && !StateManager.IsSwitchingState)
            TopPanelOverlay.ReloadMap(MainWindowModeType.Map);
    }

    protected override void OnDestroy() => watchers.ForEach(x => x.Dispose());

    private static IEnumerable<FileInfo> AllResources() => new DirectoryInfo(ResourceFolder).EnumerateFiles("*", SearchOption.AllDirectories);

    /// <returns>What is wrong with the content.</returns>
    private static string Build()
    {
        string[] arguments = [File.ReadAllText(Stamp).Trim(), "build", "content", ResourceFolder, "content/obj/kept"];
        using var tool = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
        string faults = tool.StandardError.ReadToEnd();
        tool.WaitForExit();
        return faults;
    }

    private FileSystemWatcher Watch(string folder)
    {
        var watcher = new FileSystemWatcher(folder, "*.xml") { IncludeSubdirectories = true };
        watcher.Changed += (_, _) => hasChanged = true;
        watcher.Created += (_, _) => hasChanged = true;
        watcher.Renamed += (_, _) => hasChanged = true;
        watcher.EnableRaisingEvents = true;
        return watcher;
    }

    private async Task ShowChangesAsync()
    {
        isBusy = true;
        try
        {
            await Frame.Delay(WritingSeconds);
            hasChanged = false;
            if (await MainThread.Current.RunAside(Build) is { Length: > 0 } faults)
                Log.LogError(faults.TrimEnd());
            Show();
        }
        finally
        {
            isBusy = false;
        }
    }

    private void Show()
    {
        var changed = AllResources().Where(x => x.LastWriteTimeUtc > newest).ToArray();
        if (changed.Length == 0)
            return;
        newest = changed.Max(x => x.LastWriteTimeUtc);
        Engine.Resources.Renew(changed.Select(x => x.FullName));
        if (Engine.Resources.Load<Theme>(Theme.ResourceName) is { } theme && theme != Engine.Interface.Theme)
        {
            // Every template names things of the theme.
            Engine.Resources.Renew(Directory.EnumerateFiles(Path.GetFullPath(ResourceFolder), "*.xml", SearchOption.AllDirectories));
            Engine.Interface.Theme = Engine.Resources.Load<Theme>(Theme.ResourceName)!;
        }

        WindowManager.S?.RenewWindows();
        Log.Log($"{changed.Length} resources are new");
    }
}
