namespace OrvikClient.Catching;

/// <summary>Pretends to attack.</summary>
public sealed class StateSimulateAttack : CreatureState
{
    protected override Task ExecuteAsync(StateCtx ctx) => View.PlayAndWaitAsync(ViewParams.cSimulateAttack, ctx.ct);
}
