using System.Runtime.CompilerServices;

namespace RuvAzor.Host;

public readonly struct SynchronizationContextAwaiter(SynchronizationContext context) : INotifyCompletion
{
    private static readonly SendOrPostCallback Continue = state => ((Action)state!)();

    public bool IsCompleted => SynchronizationContext.Current == context;

    public void OnCompleted(Action continuation) => context.Post(Continue, continuation);

    public void GetResult()
    {
        // Nothing comes out of a switch.
    }
}
