using System.Collections;

namespace OrvikClient.Battle;

/// <summary>A step of an ability that is being played.</summary>
public abstract class BattleTask(BattleTaskCtx ctx)
{
    protected BattleTaskCtx Ctx { get; } = ctx;

    protected IBattleFx? Fx => Ctx.Owner.Fight.Fx;

    public override string ToString() => $"[{GetType().Name}: {Ctx.Owner}]";

    /// <summary>A routine on the owner; it ends with the step.</summary>
    public abstract IEnumerator ExecuteAsync();

    /// <param name="applyLogic">What it would still have done happens now.</param>
    public abstract void TaskCancelled(bool applyLogic);
}
