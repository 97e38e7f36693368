namespace OrvikClient.Catching;

/// <summary>Was warded off.</summary>
public sealed class StateAttackFailed : CreatureState
{
    protected override Task ExecuteAsync(StateCtx ctx) => View.PlayAndWaitAsync(ViewParams.cAttackFailed, ctx.ct);
}
