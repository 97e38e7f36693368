using OrvikClient.Helpers;
using OrvikClient.UI.Core.Exceptions;
using OrvikClient.UI.Core.WindowStack;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

public sealed partial class WindowManager
{
    /// <summary>Where a window is laid out before it is seen.</summary>
    private static readonly Vector3 OffScreen = new(16000, 0, 0);

    /// <summary>
    /// Opens a window on top of the others. It is visible when this returns, unless its style has it wait a frame, as popups do.
    /// </summary>
    /// <exception cref="UIException">A window of the class is open already, and one is all there may be.</exception>
    public T PushWindow<T>(BaseWindowArgs? args = null)
        where T : BaseWindow => PushWindow<T>(null, args);

    public T PushWindow<T>(Node? parentSection, BaseWindowArgs? args, WindowStyle addedStyle = WindowStyle.Default)
        where T : BaseWindow => (T)PushWindow(typeof(T), parentSection, args, addedStyle);

    /// <summary>For those who know the class only while the game runs.</summary>
    public BaseWindow PushWindow(Type type, Node? parentSection = null, BaseWindowArgs? args = null, WindowStyle addedStyle = WindowStyle.Default)
    {
        if (windows.Exists(x => x.Window.GetType().IsAssignableTo(type) && (x.WindowStyle & WindowStyle.MultipleInstances) == 0))
            throw new UIException($"Window {type.Name} already in stack!");
        var item = CreateWindow(type, parentSection, args, addedStyle);
        windows.Add(item);
        OnBeforeWindowShown.TellEach(item.Window, static (x, window) => x(window));
        ShowWindowAsync(item).RunInParrallel(true);
        return item.Window;
    }

    /// <summary>The window of the class that is open already, or else a new one.</summary>
    public T PushWindowOnce<T>(BaseWindowArgs? args = null)
        where T : BaseWindow => GetWindow<T>() ?? PushWindow<T>(args);

    /// <summary>Opens a window inside a part of another one.</summary>
    public T PushWindowSection<T>(BaseWindowArgs? args, Node parent)
        where T : BaseWindow => PushWindow<T>(parent, args, WindowStyle.TransparentView);

    public T PushWindowSection<T>(Node parent)
        where T : BaseWindow => PushWindow<T>(parent, null);

    /// <param name="getParent">Names the part of the parent window that it goes into.</param>
    public T PushWindowSection<TParent, T>(BaseWindowArgs? args, Func<TParent, Node?> getParent)
        where TParent : BaseWindow
        where T : BaseWindow
    {
        var window = GetWindow<TParent>()
            ?? throw new UIException($"Parent window {typeof(TParent).Name} for section {typeof(T).Name} is not found!");
        var parent = getParent(window)
            ?? throw new UIException($"Parent TM from {typeof(TParent).Name} for section {typeof(T).Name} is not found!");
        return PushWindowSection<T>(args, parent);
    }

    public T PushWindowSection<TParent, T>(Func<TParent, Node?> getParent)
        where TParent : BaseWindow
        where T : BaseWindow => PushWindowSection<TParent, T>(null, getParent);

    /// <summary>Opens a window and waits until it has been closed. Cancelling ends the waiting, not the window.</summary>
    public Task PushModalWindowAsync<T>(BaseWindowArgs? args = null, CancellationToken cancel = default)
        where T : BaseWindow => WaitUntilClosedAsync(PushWindow<T>(args), cancel);

    /// <summary>The same for the window inside whose class the arguments' class stands.</summary>
    public Task PushModalWindowAsync(BaseWindowArgs args, CancellationToken cancel = default)
    {
        var type = args.GetType().DeclaringType;
        if (type?.IsAssignableTo(typeof(BaseWindow)) != true)
            throw new UIException($"{args.GetType().Name} belongs to no window!");
        return WaitUntilClosedAsync(PushWindow(type, null, args), cancel);
    }

    /// <summary>Opens a window and gives it when it can be seen, or has been closed before.</summary>
    public async Task<T> PushWindowAndWaitToShownAsync<T>(BaseWindowArgs? args = null)
        where T : BaseWindow
    {
        var window = PushWindow<T>(args);
        while (!window.IsVisible && IsInStack(window))
            await Frame.Next();
        return window;
    }

    /// <summary>What fails while the window goes keeps nobody waiting.</summary>
    private async Task WaitUntilClosedAsync(BaseWindow window, CancellationToken cancel)
    {
        while (window.IsAlive() && !cancel.IsCancellationRequested && (IsInStack(window) || hidingWindows.Exists(x => x.Window == window)))
            await Frame.Next();
    }

    private async Task ShowWindowAsync(WindowStackItem item)
    {
        windowsOpeningNow++;
        item.VisibleState = WindowVisibleState.Showing;
        bool isShown = false;
        try
        {
            isShown = await TryShowAsync(item);
        }
        catch (NothingToShowException ex)
        {
            Log.Log(ex.Message);
        }
        finally
        {
            windowsOpeningNow--;
            // One that fails must not stand between the player and the others.
            if (!isShown)
                DestroyWindow(item);
        }

        // It may have closed itself already.
        if (!windows.Contains(item) || item.VisibleState == WindowVisibleState.Visible)
            return;
        item.VisibleState = WindowVisibleState.Visible;
        ApplyVisibility();
        OnAfterWindowOpened.TellEach(item.Window, static (x, window) => x(window));
    }

    /// <returns>False when the window was closed before anybody saw it.</returns>
    private async Task<bool> TryShowAsync(WindowStackItem item)
    {
        item.Root.Node.SiblingIndex = int.MaxValue;
        bool isBlurred = (item.WindowStyle & WindowStyle.BluredBackground) != 0;

        // The answer that has led here would stay behind the window for as long as it is open.
        while (isBlurred && DialogOverlay.S is { IsLeaving: true })
            await Frame.Next();
        var adjuster = item.Root.GetComponent<WindowFormatAdjuster>();
        if (adjuster != null || (item.WindowStyle & WindowStyle.ShowWithFrameDelay) != 0)
        {
            item.Root.SetActive(true);
            adjuster?.DoFormatAdjust();
            item.Root.Node.Position = OffScreen;
            item.Root.RecursiveUpdateLayout();

            // The frame in which the window comes has enough to do.
            if (isBlurred)
                TakeBackground(item);
            await Frame.Next();
        }
        else if (isBlurred)
        {
            TakeBackground(item);
        }

        if (isBlurred && windows.Contains(item))
            BlurBackground(item);
        if (!windows.Contains(item))
            return false;
        item.Root.SetActive(true);
        ((RectNode)item.Root.Node).AnchoredPosition = Vector2.Zero;
        item.Root.RecursiveUpdateLayout();
        if (!windows.Contains(item))
            return false;
        item.Window.OnShown();
        return true;
    }

    private void TakeBackground(WindowStackItem item)
    {
        if (blurredBGRoot != null && ScreenBlurEnabled)
            item.TakeScreenShot();
    }

    private void BlurBackground(WindowStackItem item)
    {
        if (blurredBGRoot == null)
            return;
        item.BlurredImage ??= blurredBGRoot.Instantiate(item.Root.Node);
        var image = item.BlurredImage;
        image.Owner.SetActive(true);
        image.Node.SiblingIndex = 0;
        if (ScreenBlurEnabled)
        {
            image.SetTexture(item.ScreenShot);
            image.FadeIn(ApplyVisibility);
        }

        item.Window.OnBgBlurred(image);
    }

    /// <summary>What lies below a window that nobody can look through needn't be drawn. Windows on their way count when they are there.</summary>
    private void ApplyVisibility()
    {
        bool isCovered = false;
        for (int i = windows.Count - 1; i >= 0; i--)
        {
            var item = windows[i];
            if (item.VisibleState != WindowVisibleState.Visible)
                continue;
            item.Root.SetActive(!isCovered);
            isCovered |= (item.WindowStyle & WindowStyle.TransparentView) == 0 && item.BlurredImage is not { IsComing: true };
        }
    }
}
