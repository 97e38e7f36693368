using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>Made on the main thread, it leads back there.</summary>
internal sealed class EngineAsyncHelper : IAsyncHelper
{
    private readonly int mainThreadId = Environment.CurrentManagedThreadId;

    public SynchronizationContext MainThreadCtx { get; } =
        SynchronizationContext.Current ?? throw new InvalidOperationException("This is not the main thread");

    public override string ToString() => $"#{mainThreadId}";
}
