namespace RuvAzor.Host;

public static class SynchronizationContextExtensions
{
    /// <summary>Awaiting a context switches to it.</summary>
    public static SynchronizationContextAwaiter GetAwaiter(this SynchronizationContext context) => new(context);
}
