using System.Collections;

namespace OrvikClient.Battle;

/// <summary>An ability meets one of its targets.</summary>
public sealed class ApplyAbilityTask(BattleTaskCtx ctx, BattleCreature target) : BattleTask(ctx)
{
    private bool isApplied;

    public override IEnumerator ExecuteAsync()
    {
        if (target.IsDestroyed)
            yield break;
        ApplyAbilityLogic();
        Fx?.ShowImpact(Ctx, target);

        // Whoever is busy with an attack of its own goes on, and a stunned one keeps its pose.
        if (Ctx.Ability.NeedHitAnimation && target is { IsAlive: true, IsStunned: false, IsIdlePlaying: true })
            target.View.PlayClip(target.Params.View.bHit);
    }

    public override void TaskCancelled(bool applyLogic)
    {
        if (applyLogic)
            ApplyAbilityLogic();
    }

    public override string ToString() => $"[{GetType().Name}: {Ctx.Owner} -> {target}]";

    private void ApplyAbilityLogic()
    {
        if (isApplied || !target.IsAlive)
            return;
        isApplied = true;
        Ctx.Ability.Apply(Ctx, [target], atStart: false);
    }
}
