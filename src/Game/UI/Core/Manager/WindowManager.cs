using OrvikClient.Helpers;
using OrvikClient.UI.Core.WindowStack;

namespace OrvikClient.UI.Core;

/// <summary>
/// Opens and closes every window by its class and keeps them in a stack; the one on top is seen. Owns the overlays above them, hands on the
/// back key, and says when the game's events have to wait.
/// </summary>
public sealed partial class WindowManager : Singleton<WindowManager>
{
    private const string SharedPrefabsPostfix = "@s";

    private static readonly LogCat Log = new("UI");

    private readonly BlurredBGRoot? blurredBGRoot;
    private readonly AspectLimiter? aspectLimiter;
    private readonly RectNode? movingPosition;
    private readonly RectNode? staticPosition;
    private readonly AudioClip? defaultWindowOpeningSound;
    private readonly AudioClip? defaultWindowClosingSound;
    private readonly AudioClip? defaultButtonClickSound;
    private readonly RectNode? screenTapFxRoot;
    private readonly Canvas uiRootCanvas;
    private readonly string windowsPrefabsPath = "";
    private readonly string overlaysPrefabsPath = "";
    private readonly string? prefabsPostfix;

    /// <summary>From bottom to top.</summary>
    [NotCopied]
    private readonly List<WindowStackItem> windows = new(9);

    /// <summary>Off the stack and on the screen for one more frame.</summary>
    [NotCopied]
    private readonly List<WindowStackItem> hidingWindows = new(2);

    [NotCopied]
    private readonly Dictionary<Type, WindowStackItem> cachedWindowsMap = [];

    [NotCopied]
    private CanvasStackItem uiRoot;

    [NotCopied]
    private CanvasStackItem uiRootOverlayFg;

    [NotCopied]
    private int windowsOpeningNow;

    public delegate void WindowEventHandler(BaseWindow window);

    /// <summary>A window is in the stack and about to be shown.</summary>
    public event WindowEventHandler? OnBeforeWindowShown;

    public event WindowEventHandler? OnAfterWindowOpened;

    public event WindowEventHandler? OnWindowClosed;

    /// <summary>The result of a battle is shown over the map and not over its own scene, which needs no blur.</summary>
    [NotCopied]
    public bool IsBattleWindowsBlurEnabled { get; set; }

    /// <summary>Whether blurred windows take a picture of what is behind them.</summary>
    [NotCopied]
    public bool ScreenBlurEnabled { get; set; } = true;

    public bool HasWindows => windows.Count > 0;

    /// <summary>From bottom to top.</summary>
    public IEnumerable<BaseWindow> Windows => windows.Select(x => x.Window);

    public CanvasStackItem TopCanvas => uiRoot;

    public RectNode UIRoot => uiRoot.Root!;

    /// <summary>Sees the interface's world as it lies on the screen, for going from places there to pixels and back.</summary>
    public Camera? UICamera => uiRoot.Camera;

    public Canvas UICanvasScaler => uiRootCanvas;

    public RectNode? ScreenTapFxRoot => screenTapFxRoot;

    public AudioClip? DefaultWindowOpeningSound => defaultWindowOpeningSound;

    public AudioClip? DefaultWindowClosingSound => defaultWindowClosingSound;

    public AudioClip? DefaultButtonClickSound => defaultButtonClickSound;

    /// <summary>In units of the canvas.</summary>
    public Vector2 FullScreenSize => uiRootCanvas.Rect.Size;

    /// <summary>Narrower than the canvas where <see cref="AdjustAspectRatio"/> trims it.</summary>
    public Vector2 ActualScreenSize => UIRoot.Size;

    public float DeltaScreenWidth => 2 * MathF.Abs(DeltaScreen.X);

    public float DeltaScreenHeight => 2 * MathF.Abs(DeltaScreen.Y);

    /// <summary>
    /// The game's events have to wait: a window is coming or going, or one or an overlay asks for it.
    /// </summary>
    public bool IsEventsProcessingPaused =>
        hidingWindows.Count > 0
        || windows.Exists(x => x.VisibleState == WindowVisibleState.Showing)
        || fgOverlays.Exists(x => x is { Root.ActiveSelf: true, Overlay: IGameEventQueueBlocker { IsEventBlocked: true } })
        || windows.Exists(x => x.Window is IGameEventQueueBlocker { IsEventBlocked: true });

    private Vector3 DeltaScreen => staticPosition == null || movingPosition == null ? default : staticPosition.LocalPosition - movingPosition.LocalPosition;

    /// <summary>The window on top when it is a T.</summary>
    public T? GetTopWindow<T>()
        where T : BaseWindow => windows.LastOrDefault()?.Window as T;

    /// <summary>The topmost T in the stack.</summary>
    public T? GetWindow<T>()
        where T : BaseWindow => windows.FindLast(x => x.Window is T)?.Window as T;

    /// <summary>The topmost window whose object has the name, in whatever case.</summary>
    public T? GetWindowByName<T>(string? name)
        where T : BaseWindow =>
        string.IsNullOrEmpty(name) ? null : windows.FindLast(x => x.Root.Name.Equals(name, StringComparison.OrdinalIgnoreCase))?.Window as T;

    public bool IsTopWindow(BaseWindow window) => windows.Count > 0 && windows[^1].Window == window;

    public bool IsTopWindow<T>()
        where T : BaseWindow => GetTopWindow<T>() != null;

    public bool IsInStack(BaseWindow window) => windows.Exists(x => x.Window == window);

    public bool IsInStack<T>()
        where T : BaseWindow => GetWindow<T>() != null;

    /// <summary>The back key: the overlays are asked from the top down, then the top window. While a window opens it does nothing.</summary>
    public void OnBackButtonPressed()
    {
        if (windowsOpeningNow > 0)
            return;
        foreach (var overlay in VisibleOverlays.Reverse())
        {
            if (overlay.OnBackButtonPressed() == UiProcessState.Handled)
                return;
        }

        if (GetTopWindow<BaseWindow>() is not PopupWindow { IsClosing: true })
            GetTopWindow<BaseWindow>()?.OnBackButtonPressed();
    }

    public void OnLanguageChanged() => windows.ForEach(static x => x.Window.Translate());

    /// <summary>Keeps the interface from getting too narrow or wide for the screen's shape.</summary>
    public void AdjustAspectRatio()
    {
        if (aspectLimiter == null)
            return;
        aspectLimiter.Owner.RecursiveUpdateLayout();
        aspectLimiter.AdjustSize(UIRoot);
        aspectLimiter.AdjustSize(uiRootOverlayFg.Root!);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        uiRoot = new CanvasStackItem(uiRootCanvas, "windows");
        uiRootOverlayFg = new CanvasStackItem(uiRootCanvas, "overlays");
        blurredBGRoot?.Owner.SetActive(false);
        Engine.Screen.Resized += FitScreen;
        CreateOverlays();
    }

    protected override void OnDestroy()
    {
        Engine.Screen.Resized -= FitScreen;
        base.OnDestroy();
    }

    protected override void OnStart()
    {
        FitScreen();
        Log.Log($"fullScreen={FullScreenSize} actualScreen={ActualScreenSize}");
        Log.Log($"DeltaScreenWidth={DeltaScreenWidth} DeltaScreenHeight={DeltaScreenHeight}");
    }

    /// <summary>The window on the desk has another size or shape.</summary>
    private void FitScreen()
    {
        Engine.Interface.Layout();
        AdjustAspectRatio();
        if (UICamera is not { } camera)
            return;
        camera.Mask = Layers.Mask(Layers.UI);
        camera.OrthographicSize = FullScreenSize.Y / 2;
    }
}
