using OrvikClient.Data;
using OrvikClient.Figures;

namespace OrvikClient.Catching;

/// <summary>One thing that a creature does while it is being caught, and what it does next for everything that can happen meanwhile.</summary>
public abstract class CreatureState
{
    private static readonly LogCat Log = new("Catch");

    private readonly Dictionary<ActionType, List<TransitionEntry>> transitions = new(8);
    private RangeF? timeout;
    private StateCtx? ctx;
    private CancellationTokenSource? taskCompleted;

    public CatchableCreature Owner { get; internal init; }

    public AIBehaviour Controller { get; internal init; }

    protected CreatureView View => Owner.View;

    protected CreatureViewParameters ViewParams => View.Parameters!.View;

    protected CreatureCatchingParameters CatchParams => View.Parameters!.Catching;

    public void AddTransition(ActionType t, float w, Func<bool>? condition, Type target)
    {
        string name = GetType().Name;
        if (target == GetType())
            throw new ArgumentException($"{name} Recursive transition: {name} -[{t}]-> {target.Name}");
        if (!transitions.TryGetValue(t, out var list))
            transitions[t] = list = [];
        if (list.Exists(x => x.Target == target))
            throw new ArgumentException($"{name} Transition already exists: {name} -[{t}]-> {target.Name}");
        list.Add(new TransitionEntry(t, (int)MathF.Ceiling(w * 100), condition, target));
    }

    public void SetTimeout(RangeF v) => timeout = v;

    /// <summary>Does it once.</summary>
    /// <returns>What comes next; nothing when nobody said so.</returns>
    public async Task<TransitionEntry?> ExecuteStateAsync(CancellationToken ct)
    {
        taskCompleted = new CancellationTokenSource();
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(taskCompleted.Token, ct);
        ctx = new StateCtx(timeout?.GetRandom(Engine.Current.Luck) ?? 0, linked.Token);
        try
        {
            await ExecuteAsync(ctx);
            DoAction(ActionType.Completed);
        }
        catch (OperationCanceledException)
        {
            // Something better to do.
        }
        catch (Exception ex)
        {
            Log.LogError(ex);
        }

        var next = ctx.TransitionRequested;
        (ctx, taskCompleted) = (null, null);
        ct.ThrowIfCancellationRequested();
        return next;
    }

    /// <summary>Something happened: chooses what comes next, and ends this state, at once or when it suits it.</summary>
    public void DoAction(ActionType t)
    {
        if (ctx == null || (ctx.StateSwitchNeeded && t.CanIgnoreTransition()))
            return;
        if (!transitions.TryGetValue(t, out var list))
        {
            ctx.TransitionRequested = null;
            return;
        }

        ctx.TransitionRequested = Choose(t, [.. list.Where(x => x.Condition?.Invoke() != false)]);
        if (!t.CanIgnoreTransition() || !DelayStateSwitch(t))
            taskCompleted!.Cancel();
    }

    /// <summary>Ends it with whatever was chosen so far.</summary>
    public void DoExitState() => taskCompleted?.Cancel();

    /// <summary>True when the state ends by itself a little later.</summary>
    protected virtual bool DelayStateSwitch(ActionType t) => false;

    protected abstract Task ExecuteAsync(StateCtx ctx);

    /// <summary>Until its time is over, or for ever when it has none.</summary>
    protected async Task WaitForTimeoutAsync(StateCtx ctx)
    {
        await Engine.Current.Frame.Delay(ctx.TimeoutSec > 0 ? ctx.TimeoutSec : float.PositiveInfinity, ctx.ct);
        DoAction(ActionType.Completed);
    }

    private TransitionEntry? Choose(ActionType t, TransitionEntry[] open)
    {
        if (open.Length < 2)
            return open.FirstOrDefault();
        int drawn = Engine.Current.Luck.Next(Math.Max(1, open.Sum(x => x.Weight)));
        foreach (var entry in open)
        {
            drawn -= entry.Weight;
            if (drawn <= 0)
                return entry;
        }

        Log.LogError($"Weight error in {GetType().Name} -> {t} transition table");
        return open[0];
    }

    /// <summary>A way out of a state.</summary>
    public sealed record TransitionEntry(ActionType Action, int Weight, Func<bool>? Condition, Type Target)
    {
        public override string ToString() => $"[on {Action} (w={Weight}) -> {Target.Name}]";
    }

    /// <summary>One run of a state.</summary>
    /// <param name="timeoutSec">0 for none.</param>
    /// <param name="ct">The state is to end.</param>
    protected sealed class StateCtx(float timeoutSec, CancellationToken ct)
    {
        public CancellationToken ct { get; } = ct;

        public float TimeoutSec => timeoutSec;

        public TransitionEntry? TransitionRequested { get; set; }

        public bool StateSwitchNeeded => TransitionRequested != null;
    }
}
