namespace RuvAzor.Host;

/// <summary>Knows the main thread; made by the application on that thread. Its text form names the thread.</summary>
public interface IAsyncHelper
{
    SynchronizationContext MainThreadCtx { get; }
}
