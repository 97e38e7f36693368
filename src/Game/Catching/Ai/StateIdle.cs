namespace OrvikClient.Catching;

/// <summary>Stands and looks. Being hit counts at the end of what it is doing.</summary>
public sealed class StateIdle : CreatureState
{
    protected override bool DelayStateSwitch(ActionType t) => t == ActionType.Damaged;

    protected override Task ExecuteAsync(StateCtx ctx)
    {
        View.PlayLooped(ViewParams.cIdle, () =>
        {
            if (ctx.StateSwitchNeeded)
                DoExitState();
            return !ctx.StateSwitchNeeded;
        });
        return WaitForTimeoutAsync(ctx);
    }
}
