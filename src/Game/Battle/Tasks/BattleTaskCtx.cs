using OrvikClient.Fx;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>One use of an ability, from the first movement to the last hit.</summary>
public sealed class BattleTaskCtx(
    BattleTaskManager manager, BaseBattleAbility ability, BaseBattleCreature owner, BattleTaskCtx.TargetSet[] targets, Vector3 effectCenter)
{
    private ParticleFx? auraFx;

    /// <summary>Those that have begun.</summary>
    public List<BattleTask> ActiveSubTasks { get; } = new(4);

    public List<BattleTask> SubTasksToStart { get; } = new(4);

    public BattleTaskManager Manager { get; } = manager;

    public BaseBattleAbility Ability { get; } = ability;

    public BaseBattleCreature Owner { get; } = owner;

    /// <summary>The size that the owner goes back to.</summary>
    public float SrcScale => Owner.OwnScale;

    /// <summary>Struck one after the other.</summary>
    public TargetSet[] Targets { get; } = targets;

    /// <summary>Where the ability was aimed; what reaches far is weaker away from it.</summary>
    public Vector3 EffectCenter { get; } = effectCenter;

    /// <summary>What has not been used up yet.</summary>
    public List<AbilityEffectData> RemainEffects { get; } = [.. ability.Effects];

    public Component AnimStarter => Owner.AnimStarter;

    /// <summary>An ultimate ability of the player is an event of its own.</summary>
    public bool NeedScaleUp => Owner.Side == BattleSide.LocalPlayer && Ability.Category == BattleAbilityCategory.UltimateAbility;

    public ComplexFxParams? FxData => (Ability as BattleAbility)?.Fx;

    public void OnBeginSequence()
    {
        if (NeedScaleUp && Owner is BattleCreature creature)
        {
            creature.IsHighlited = true;
            creature.UpdateMode = BaseBattleCreature.UpdateModeType.AlwaysUpdate;
        }

        auraFx = Owner.Fight.Fx?.ShowAura(this);
    }

    public void OnEndSequence()
    {
        ParticleFx.Kill(auraFx);
        auraFx = null;
        if (NeedScaleUp && !Owner.IsDestroyed)
            Owner.Node.ScaleTo(SrcScale, Owner.Fight.Parameters.ultScaleDownTime).Eased(Ease.OutCubic);
    }

    public void EqueueSubTask(BattleTask task) => SubTasksToStart.Add(task);

    /// <param name="applyLogic">What has not landed yet does so now; otherwise it never will.</param>
    public void StopAll(bool applyLogic)
    {
        Cancel(ActiveSubTasks);
        Cancel(SubTasksToStart);
        AnimStarter.StopAllRoutines();

        void Cancel(List<BattleTask> tasks)
        {
            while (tasks is [var task, ..])
            {
                tasks.RemoveAt(0);
                task.TaskCancelled(applyLogic);
            }
        }
    }

    /// <summary>Whoever is struck together.</summary>
    /// <param name="Targets">In the order in which they stand.</param>
    /// <param name="TimeDelaySec">After the set before.</param>
    public sealed record TargetSet(BattleCreature[] Targets, float TimeDelaySec)
    {
        public override string ToString() =>
            string.Create(System.Globalization.CultureInfo.InvariantCulture, $"[t={TimeDelaySec:0.00}s {string.Join<BattleCreature>(",", Targets)}]");
    }
}
