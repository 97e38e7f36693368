namespace OrvikClient.Catching;

/// <summary>Waits for the catch to begin.</summary>
public sealed class StateEntryPoint : CreatureState
{
    protected override Task ExecuteAsync(StateCtx ctx)
    {
        View.PlayLooped(ViewParams.cIdle);
        return WaitForTimeoutAsync(ctx);
    }
}
