using System.Collections;
using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core.WindowStack;

namespace OrvikClient.UI.Core;

/// <summary>Where windows come from: templates named like their classes, and closed windows that wait for their next opening.</summary>
public sealed partial class WindowManager
{
    /// <summary>Seconds between two windows that are made while the player looks at the map.</summary>
    private const float PreloadingPause = 0.05f;

    /// <summary>
    /// Makes and caches every window of the game, so that none takes time when it is opened. The player notices nothing of it: it is one at a time, and
    /// not while he does something or a window comes or goes.
    /// </summary>
    public Routine PreloadWindows() => StartRoutine(MakeWindows());

    /// <summary>Whether the window's template was loaded anew since the window was made. One that has faults now doesn't count.</summary>
    public bool IsOutdated(BaseWindow window) => windows.Exists(x => x.Window == window && IsOutdated(x));

    /// <summary>
    /// Opens outdated windows anew with their arguments, and with them the ones above. Those that stay when all others are closed have to be
    /// opened by whoever closes them.
    /// </summary>
    public void RenewWindows()
    {
        int lowest = windows.FindIndex(x => (x.WindowStyle & WindowStyle.IgnorePopAllWindows) == 0 && IsOutdated(x));
        if (lowest < 0)
            return;
        var reopened = windows[lowest..].ConvertAll(
            x => (x.Type, x.Root.Node.Parent, Args: x.Window.Args<BaseWindowArgs>(), x.Window.AdditionalWindowStyle));
        while (windows.Count > lowest)
            DestroyWindow(windows[^1]);
        foreach (var (type, parent, args, style) in reopened)
            PushWindow(type, parent, args, style);
    }

    private bool IsOutdated(WindowStackItem item) => LoadPrefab(windowsPrefabsPath, item.Type) is { } template && template != item.Template;

    private static IEnumerable<Type> WindowClasses() =>
        typeof(BaseWindow).Assembly.GetTypes().Where(x => x is { IsClass: true, IsAbstract: false } && x.IsAssignableTo(typeof(BaseWindow)));

    private static WindowStackItem NewItem(SceneObject template, Type type, Node parent)
    {
        var root = template.Instantiate(parent);
        root.Name = type.Name;
        return new WindowStackItem(root, type, template);
    }

    private IEnumerator MakeWindows()
    {
        int count = 0;
        foreach (var type in WindowClasses())
        {
            while (IsEventsProcessingPaused || Engine.Input.Touches.Count > 0 || StateManager.S is { State: not GameState.GlobalMap })
                yield return null;
            if (cachedWindowsMap.ContainsKey(type) || windows.Exists(x => x.Type == type))
                continue;
            if (LoadPrefab(windowsPrefabsPath, type) is not { } template)
            {
                Log.LogError($"Window {type.Name} has no template!");
                continue;
            }

            if (MakeAhead(type, template))
                count++;

            // As long as he waits for the town anyway there is no need to rest.
            yield return Map3D.S is { IsTownThere: false } ? null : Wait.Seconds(PreloadingPause);
        }

        Log.Log($"{count} windows are ready to be opened");

        // The start left much behind, and from now on so little comes that nothing else would make the system clear it up.
        Engine.Host.ClearUp(isPlaying: true);
    }

    /// <summary>One that fails is gone again, and is made when it is opened.</summary>
    private bool MakeAhead(Type type, SceneObject template)
    {
        WindowStackItem? item = null;
        bool isMade = Log.Try(() =>
        {
            item = NewItem(template, type, TopCanvas.Root!);
            CatchInput(item);
            if (ClientProfile.S is { IsLoggedIn: true })
            {
                // Never seen: it is gone again before the frame is drawn.
                ((RectNode)item.Root.Node).Fill();
                item.Root.RecursiveUpdateLayout();
                item.Window.PrepareFirstOpening();
            }

            item.Window.AddToCache();
            item.Root.SetActive(false);
            cachedWindowsMap.Add(type, item);
        });
        if (!isMade)
            item?.Root.Destroy();
        return isMade;
    }

    private static void CatchInput(WindowStackItem item)
    {
        if ((item.WindowStyle & WindowStyle.TransparentInput) != 0)
            return;
        item.Root.AddComponent<RaycastTarget>();
        item.Root.AddComponent<UIClickFilter>();
    }

    /// <summary>The template that serves every layout, or else the one of this layout.</summary>
    private SceneObject? LoadPrefab(string path, Type type)
    {
        string[] names = [PrefabName(SharedPrefabsPostfix), PrefabName(prefabsPostfix ?? "")];
        return names.FirstOrDefault(Engine.Resources.Has<SceneObject>) is { } name ? Engine.Resources.Load<SceneObject>(name) : null;

        string PrefabName(string postfix) => path.Replace("{0}", postfix, StringComparison.Ordinal) + type.Name + postfix;
    }

    /// <summary>A window with its arguments, woken but not yet seen.</summary>
    private WindowStackItem CreateWindow(Type type, Node? parentSection, BaseWindowArgs? args, WindowStyle addedStyle)
    {
        var parent = parentSection ?? TopCanvas.Root!;
        bool isCached = cachedWindowsMap.Remove(type, out var item);
        if (item != null && IsOutdated(item))
        {
            item.Root.Destroy();
            item = null;
        }

        if (item == null)
        {
            var template = LoadPrefab(windowsPrefabsPath, type) ?? throw new Exceptions.UIException($"Window {type.Name} has no template!");
            item = NewItem(template, type, parent);
        }

        try
        {
            item.Window.RemoveFromCache();
            item.Window.AdditionalWindowStyle = addedStyle;
            parent.Owner.AddChildResetPRS(item.Root);
            if (item.Root.Node is RectNode rect)
                rect.Fill();
            item.Root.SetActive(true);
            item.Root.SetActive(false);
            item.Window.OnCreate(args);
            if (!isCached)
                CatchInput(item);
            if (item.Window is IBackground3DWindow { Camera3d: { } camera } && UICamera is { } own)
                camera.Depth = own.Depth - 1;
            return item;
        }
        catch
        {
            // Nobody knows of it yet, so nobody else could take it away.
            item.Root.Destroy();
            throw;
        }
    }
}
