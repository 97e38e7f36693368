namespace OrvikClient.Catching;

/// <summary>The catch is decided; nothing comes after it.</summary>
public sealed class StateCatchCompleted : CreatureState
{
    protected override Task ExecuteAsync(StateCtx ctx) => View.PlayAndWaitAsync(ViewParams.cCompleted, ctx.ct);
}
