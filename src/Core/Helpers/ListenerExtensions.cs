namespace LibCore;

/// <summary>Events that many listen to, each for himself.</summary>
public static class ListenerExtensions
{
    /// <summary>Tells everybody who listens. One who fails is logged, and keeps nobody else from hearing it.</summary>
    public static void TellEach<T>(this T? listeners, Action<T> tell)
        where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener);
            }
            catch (Exception ex)
            {
                DebugEx.DefaultLog.LogError(ex);
            }
        }
    }
}
