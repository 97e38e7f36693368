namespace OrvikClient.Catching;

/// <summary>Waits for the thaw.</summary>
public sealed class StateFreeze : CreatureState
{
    protected override Task ExecuteAsync(StateCtx ctx) => WaitForTimeoutAsync(ctx);
}
