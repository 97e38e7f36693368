namespace OrvikClient.Catching;

/// <summary>Jumps.</summary>
public sealed class StateJump : CreatureState
{
    protected override Task ExecuteAsync(StateCtx ctx) => View.PlayAndWaitAsync(ViewParams.cJump, ctx.ct);
}
