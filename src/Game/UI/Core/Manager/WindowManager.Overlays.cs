using OrvikClient.MainScreen;
using OrvikClient.Profile;

namespace OrvikClient.UI.Core;

public sealed partial class WindowManager
{
    /// <summary>From the lowest to the highest.</summary>
    private static readonly Type[] FgOverlayOrderedList =
    [
        typeof(TopPanelOverlay), typeof(TutorialOverlay), typeof(DialogOverlay), typeof(TooltipOverlay), typeof(FilmOverlay),
        typeof(LoadingOverlay), typeof(NetworkOverlay), typeof(DebugOverlay),
    ];

    [NotCopied]
    private readonly List<OverlayData> fgOverlays = [];

    /// <summary>From the lowest to the highest.</summary>
    public IEnumerable<IOverlay> VisibleOverlays => fgOverlays.Where(x => x.Root.ActiveSelf).Select(x => x.Overlay);

    /// <summary>Switches an overlay on, when it is off, and gives it.</summary>
    public T? ShowOverlay<T>(ShowOverlayArgs? args = null)
        where T : class, IOverlay
    {
        if (FindOverlay<T>() is not { } found)
            return null;
        if (!found.Root.ActiveSelf)
        {
            found.Root.SetActive(true);
            found.Overlay.OnShow(args);
        }

        return (T)found.Overlay;
    }

    public T? HideOverlay<T>(HideOverlayArgs? args = null)
        where T : class, IOverlay
    {
        HideOverlayWithResult<T>(args);
        return GetOverlay<T>();
    }

    /// <summary>False when the overlay was hidden already. One that fails at it is off all the same, or it would stay before everything.</summary>
    public bool HideOverlayWithResult<T>(HideOverlayArgs? args = null)
        where T : class, IOverlay
    {
        if (FindOverlay<T>() is not { Root.ActiveSelf: true } found)
            return false;
        Log.Try(() => found.Overlay.OnHide(args));
        found.Root.SetActive(false);
        return true;
    }

    public T? GetOverlay<T>()
        where T : class, IOverlay => FindOverlay<T>()?.Overlay as T;

    public bool IsOverlayVisible<T>()
        where T : class, IOverlay => FindOverlay<T>() is { Root.ActiveSelf: true };

    private OverlayData? FindOverlay<T>() => fgOverlays.Find(x => x.Overlay is T);

    /// <summary>Each overlay wakes once, so that it can be reached while it is hidden.</summary>
    private void CreateOverlays()
    {
        foreach (var type in FgOverlayOrderedList)
        {
            if (LoadPrefab(overlaysPrefabsPath, type)?.Instantiate(uiRootOverlayFg.Root) is not { } root)
            {
                Log.LogError($"Overlay {type.Name} has no template!");
                continue;
            }

            root.Name = type.Name;
            ((RectNode)root.Node).Fill();
            fgOverlays.Add(new OverlayData(root, (IOverlay)root.Components.First(type.IsInstanceOfType)));
            root.SetActive(false);
        }
    }

    private sealed record OverlayData(SceneObject Root, IOverlay Overlay);
}
