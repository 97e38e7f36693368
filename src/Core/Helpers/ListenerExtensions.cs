namespace LibCore;

/// <summary>
/// Events that many listen to, each for himself: one who fails is logged, and keeps nobody else from hearing it. What comes again with every frame
/// can do without.
/// </summary>
public static class ListenerExtensions
{
    public static void TellEach(this Action? listeners) => listeners.TellEach(0, static (listener, _) => listener());

    public static void TellEach<T>(this Action<T>? listeners, T news) => listeners.TellEach(news, static (listener, news) => listener(news));

    /// <summary>For events with a delegate of their own. A static <paramref name="tell"/> leaves no garbage.</summary>
    public static void TellEach<TListener, TNews>(this TListener? listeners, TNews news, Action<TListener, TNews> tell)
        where TListener : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener, news);
            }
            catch (Exception ex)
            {
                DebugEx.DefaultLog.LogError(ex);
            }
        }
    }
}
