using System.Collections;
using OrvikClient.Fx;
using OrvikClient.Helpers;

namespace OrvikClient.Battle;

/// <summary>
/// Plays abilities: each use is a sequence of its own, whose effects land when the clip and whatever flies have come that far. It also keeps the
/// three clocks of a battle, and stops the fight while the player's ultimate ability is aimed or strikes.
/// </summary>
public sealed class BattleTaskManager : Component
{
    private const string PlayAttackName = "PlayAttack";

    private static readonly LogCat Log = new("Battle");

    private readonly List<BattleTaskCtx> activeTasks = new(16);

    /// <summary>All but those who stand out have become grey, or have their colours back.</summary>
    public event Action<bool>? OnHighliteEffectChanged;

    [NotCopied]
    public Fight Fight { get; internal set; }

    /// <summary>Everybody's clock; it stops with the fight.</summary>
    [NotCopied]
    public UpdateController DefaultUpdater { get; private set; }

    [NotCopied]
    public UpdateController RealtimeUpdater { get; private set; }

    [NotCopied]
    public UpdateController AlwaysPausedUpdater { get; private set; }

    /// <summary>Pauses of the fight are to be seen.</summary>
    public bool EnableHighliteFx { get; set; }

    /// <summary>A hint or a window holds the fight.</summary>
    public bool TutorialPause { get; set; }

    public bool IsGameplayPaused
    {
        get
        {
            foreach (var creature in Fight.Model.AllCreatures)
            {
                if (creature.IsHighlited)
                    return true;
            }

            return TutorialPause;
        }
    }

    /// <summary>The one that began last; none when nobody does anything.</summary>
    public BattleTaskCtx? LastActiveTask => activeTasks is [.., var last] ? last : null;

    public BattleTaskCtx PlayAttack(BaseBattleAbility ability, BaseBattleCreature owner, BattleTaskCtx.TargetSet[] targets, Vector3 effectCenter)
    {
        var ctx = new BattleTaskCtx(this, ability, owner, targets, effectCenter);
        ctx.OnBeginSequence();
        activeTasks.Add(ctx);
        ctx.EqueueSubTask(ability is PetBattleAbility ? new PetPlayAbilityTask(ctx) : new PlayAbilityTask(ctx));
        owner.AnimStarter.StartThrowingCoroutine(
            ExecuteTaskSequenceAsync(PlayAttackName, ctx),
            ex =>
            {
                Log.LogError($"Error in '{PlayAttackName}'");
                Log.LogError(ex);
                End(ctx);
            },
            () => End(ctx));
        UpdatePausedState();
        return ctx;
    }

    /// <summary>Ends everything that is being played; what has not landed yet never will.</summary>
    public void StopAll()
    {
        foreach (var ctx in activeTasks.ToArray())
            Stop(ctx, applyLogic: false);
        UpdatePausedState();
    }

    /// <param name="applyLogic">What has not landed yet does so now.</param>
    /// <returns>Whether it was doing anything.</returns>
    public bool RemoveTasksFor(BattleCreature creature, bool applyLogic)
    {
        bool wasBusy = false;
        for (int i = activeTasks.Count - 1; i >= 0; i--)
        {
            if (i >= activeTasks.Count || activeTasks[i].Owner != creature)
                continue;
            Stop(activeTasks[i], applyLogic);
            wasBusy = true;
        }

        UpdatePausedState();
        return wasBusy;
    }

    public bool IsActiveTask(BattleTaskCtx ctx) => activeTasks.Contains(ctx);

    protected override void OnCreate()
    {
        DefaultUpdater = Owner.AddComponent<UpdateController>();
        RealtimeUpdater = Owner.AddComponent<UpdateController>();
        RealtimeUpdater.ForbidPause = true;
        AlwaysPausedUpdater = Owner.AddComponent<UpdateController>();
        AlwaysPausedUpdater.IsPaused = true;
    }

    protected override void OnLateUpdate()
    {
        if (Fight == null)
            return;
        Fight.Ultimates.UpdateHighlites();
        UpdatePausedState();
    }

    private void UpdatePausedState()
    {
        bool isPaused = IsGameplayPaused;
        if (isPaused == DefaultUpdater.IsPaused)
            return;
        DefaultUpdater.IsPaused = isPaused;
        OnHighliteEffectChanged.TellEach(isPaused && EnableHighliteFx);
        if (isPaused)
            return;
        foreach (var creature in Fight.Model.AllCreatures)
            creature.UpdateMode = BaseBattleCreature.UpdateModeType.Default;
    }

    private void End(BattleTaskCtx ctx)
    {
        ctx.OnEndSequence();
        activeTasks.Remove(ctx);
    }

    private void Stop(BattleTaskCtx ctx, bool applyLogic)
    {
        ctx.StopAll(applyLogic);
        End(ctx);
    }

    private IEnumerator ExecuteTaskSequenceAsync(string name, BattleTaskCtx ctx)
    {
        while (ctx.ActiveSubTasks.Count + ctx.SubTasksToStart.Count > 0)
        {
            // While the fight stands still, only the ultimate ability that it waits for goes on.
            if (Fight.Ultimates.IsTaskActive(ctx) || !IsGameplayPaused)
            {
                while (ctx.SubTasksToStart is [var task, ..])
                {
                    ctx.SubTasksToStart.RemoveAt(0);
                    Start(name, ctx, task);
                }
            }

            yield return null;
        }
    }

    private static void Start(string name, BattleTaskCtx ctx, BattleTask task)
    {
        ctx.ActiveSubTasks.Add(task);
        ctx.AnimStarter.StartThrowingCoroutine(
            task.ExecuteAsync(),
            ex =>
            {
                Log.LogError($"[{ctx.Owner} - {name}/{task.GetType().Name}]: Error");
                Log.LogError(ex);
                task.TaskCancelled(applyLogic: false);
                ctx.ActiveSubTasks.Remove(task);
            },
            () => ctx.ActiveSubTasks.Remove(task));
    }
}
