using OrvikClient.UI.Core.WindowStack;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

public sealed partial class WindowManager
{
    /// <summary>Closes a window, or the one on top. One that isn't on top goes too, with a warning.</summary>
    public void PopWindow(BaseWindow? window = null)
    {
        if (windows.Count == 0)
        {
            Log.LogError($"Window stack is empty while popping '{window?.GetType().Name ?? "none"}'");
            return;
        }

        if (window != null && hidingWindows.Exists(x => x.Window == window))
            return;
        var top = windows[^1];
        if (window != null && top.Window != window)
        {
            Log.LogWarning($"Window stack top is '{top}' while popping '{window.GetType().Name}'");
            RemoveWindow(window);
            return;
        }

        var below = windows.Count > 1 ? windows[^2] : null;
        windows.Remove(top);
        ApplyVisibility();
        top.Window.OnBeforeHidden();
        if (below != null && (below.WindowStyle & WindowStyle.BluredBackground) != 0)
            CloseWindowAsync(top).RunInParrallel(true);
        else
            DestroyWindow(top);
    }

    public void PopWindow<T>()
        where T : BaseWindow
    {
        if (hidingWindows.Exists(x => x.Window is T))
            return;
        if (windows.Count == 0)
        {
            Log.LogError($"Window stack is empty while popping '{typeof(T).Name}'");
        }
        else if (windows[^1].Window is T)
        {
            PopWindow();
        }
        else
        {
            Log.LogError($"Window stack top is '{windows[^1].Window}' while popping '{typeof(T).Name}'");
            RemoveWindow<T>();
        }
    }

    /// <summary>Takes a window out of the stack, wherever it is.</summary>
    public void RemoveWindow(BaseWindow window)
    {
        if (IsTopWindow(window))
        {
            PopWindow(window);
        }
        else if (windows.Count == 0)
        {
            Log.LogError($"Window stack is empty while removing '{window.GetType().Name}'");
        }
        else if (windows.Find(x => x.Window == window) is { } item)
        {
            DestroyWindow(item);
        }
        else
        {
            Log.LogError($"Window not found in stack '{window.GetType().Name}'");
            window.Owner.SetActive(false);
        }
    }

    public void RemoveWindow<T>()
        where T : BaseWindow
    {
        if (GetWindow<T>() is { } window)
            RemoveWindow(window);
    }

    /// <summary>
    /// Closes all windows that are open now, the topmost first, but those whose style has them stay. What opens meanwhile stays too: nobody has seen
    /// it yet.
    /// </summary>
    public void PopAllWindows()
    {
        var closing = windows.FindAll(x => (x.WindowStyle & WindowStyle.IgnorePopAllWindows) == 0);
        for (int i = closing.Count - 1; i >= 0; i--)
        {
            if (windows.Contains(closing[i]))
                RemoveWindow(closing[i].Window);
        }
    }

    /// <summary>Leaves the window on the screen for the frame in which the one below gets its background.</summary>
    private async Task CloseWindowAsync(WindowStackItem item)
    {
        hidingWindows.Add(item);
        item.VisibleState = WindowVisibleState.Hiding;
        await Frame.Next();
        DestroyWindow(item);
    }

    private void DestroyWindow(WindowStackItem item)
    {
        if (item.VisibleState == WindowVisibleState.Inivisble)
            return;
        item.VisibleState = WindowVisibleState.Inivisble;
        hidingWindows.Remove(item);
        if (windows.Remove(item))
            ApplyVisibility();
        if (!item.Window.IsAlive())
            return;
        item.Window.OnBeforeHidden();
        if (item.BlurredImage.OrNone() is { } image)
            Log.Try(image.FadeAway);
        item.BlurredImage = null;
        item.Root.Node.SetParent(UIRoot, keepWorld: true);
        item.Root.SetActive(false);
        // One of a kind is kept; a second one that was open beside it goes.
        if (cachedWindowsMap.TryAdd(item.Type, item))
            item.Window.AddToCache();
        else
            item.Root.Destroy();
        OnWindowClosed.TellEach(item.Window, static (x, window) => x(window));
    }
}
