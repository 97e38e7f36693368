/*
 * Plays a creature's ability from the turn towards its targets to the last set struck.
 * ExecuteAsync starts the clip, whose events come back through DoActionEvent. The action event
 * strikes a single set directly, while several sets go to a second routine that keeps their
 * delays. Hits are only queued here; BattleTaskManager starts them as steps of the same context.
 */
using System.Collections;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;

namespace OrvikClient.Battle;

/// <summary>A creature plays its ability; at the moment of the blow it sends the hits.</summary>
public sealed class PlayAbilityTask(BattleTaskCtx ctx) : BattleTask(ctx)
{
    private readonly BattleCreature owner = (BattleCreature)ctx.Owner;
    private readonly BattleAbility ability = (BattleAbility)ctx.Ability;
    /// <summary>
    /// Both the index of the next set to strike and the number that cancelling skips. With three
    /// sets, cancelled after the first, it is 1, so the second and third are still owed.
    /// </summary>
    private int struckSets;
    private Routine? complexAttack;

    public override IEnumerator ExecuteAsync()
    {
        Fx?.ShowTurn(owner, Ctx.Targets[0]);
        if (Ctx.NeedScaleUp)
        {
            var rules = owner.Fight.Parameters;
            // A scale-down from the previous use may still be running on this node and would work
            // against the scale-up.
            Tween.Kill(owner.Node);
            yield return owner.Node.ScaleTo(Ctx.SrcScale * rules.ultScaleAmount, rules.ultScaleUpTime).Eased(Ease.InCubic);
        }

        SpawnSourceFx(SourceSpawnTime.AnimationStart, Ctx.Targets[0]);
        ability.Apply(Ctx, [owner], atStart: true);
        yield return Ctx.AnimStarter.StartThrowingCoroutine(owner.View.PlayAndWaitAsync(ability.View, DoActionEvent));
        // Holds the step open until the last set is sent; the sequence ends once no step is active
        // or waiting. With a single set this is null.
        yield return complexAttack;
    }

    public override void TaskCancelled(bool applyLogic)
    {
        if (applyLogic)
        {
            // These hits skip the projectile: StopAll goes through the waiting steps next and
            // applies each immediately.
            foreach (var target in Ctx.Targets.Skip(struckSets).SelectMany(static x => x.Targets))
                Ctx.EqueueSubTask(new ApplyAbilityTask(Ctx, target));
        }

        if (owner.IsDestroyed)
            return;
        Tween.Kill(owner.Node);
        owner.Node.SetLocalScale(Ctx.SrcScale);
    }

    private void DoActionEvent(CreatureView.AnimEventType eventType)
    {
        bool isSingle = Ctx.Targets.Length == 1;
        if (eventType == CreatureView.AnimEventType.FxEvent)
        {
            if (isSingle)
                SpawnSourceFx(SourceSpawnTime.FxEvent, Ctx.Targets[0]);
        }
        else if (isSingle)
        {
            ApplyTargets(Ctx.Targets[0]);
            SpawnSourceFx(SourceSpawnTime.ActionEvent, Ctx.Targets[0]);
        }
        else
        {
            complexAttack = Ctx.AnimStarter.StartThrowingCoroutine(PlayComplexAttackAsync());
        }
    }

    private IEnumerator PlayComplexAttackAsync()
    {
        while (struckSets < Ctx.Targets.Length)
        {
            var set = Ctx.Targets[struckSets];
            if (set.TimeDelaySec > 0)
                yield return owner.Timeline.WaitForSeconds(set.TimeDelaySec);
            ApplyTargets(set);
            SpawnSourceFx(spawnTime: null, set);
        }
    }

    private void ApplyTargets(BattleTaskCtx.TargetSet set)
    {
        // Counted before queueing, so a set already sent isn't struck again on cancelling.
        struckSets++;
        foreach (var target in set.Targets)
            Ctx.EqueueSubTask(ability.HasProjectile ? new FireProjectileTask(Ctx, target) : new ApplyAbilityTask(Ctx, target));
    }

    /// <summary>
    /// A null spawnTime matches any setting, so an attack of several sets shows the effect with
    /// each of them.
    /// </summary>
    private void SpawnSourceFx(SourceSpawnTime? spawnTime, BattleTaskCtx.TargetSet set)
    {
        if (ability.Fx?.source is { fxPrefab: not null } part && (spawnTime == null || part.spawnTime == spawnTime))
            Fx?.ShowSource(Ctx, set);
    }
}
