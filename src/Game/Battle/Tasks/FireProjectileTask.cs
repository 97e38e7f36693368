/*
 * Shows a projectile, waits out flyProjectileTime on the owner's clock, then queues an
 * ApplyAbilityTask, so the hit is a step of its own.
 */
using System.Collections;
using OrvikClient.Fx;

namespace OrvikClient.Battle;

/// <summary>Something flies to one target and hits it on arrival.</summary>
public sealed class FireProjectileTask(BattleTaskCtx ctx, BattleCreature target) : BattleTask(ctx)
{
    private ParticleFx? bulletFx;

    public override IEnumerator ExecuteAsync()
    {
        if (target.IsDestroyed)
            yield break;
        bulletFx = Fx?.ShowProjectile(Ctx, target);
        for (float left = Ctx.Owner.Fight.Parameters.flyProjectileTime; left > 0; left -= Ctx.Owner.Timeline.DeltaTime)
            yield return null;
        Land();
        Ctx.EqueueSubTask(new ApplyAbilityTask(Ctx, target));
    }

    public override void TaskCancelled(bool applyLogic)
    {
        Land();
        // BattleTaskCtx.StopAll empties the active steps before the waiting ones, so it still
        // reaches this hit and applies it at once.
        if (applyLogic)
            Ctx.EqueueSubTask(new ApplyAbilityTask(Ctx, target));
    }

    private void Land()
    {
        ParticleFx.Kill(bulletFx);
        bulletFx = null;
    }
}
