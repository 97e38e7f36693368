using OrvikClient.Fx;

namespace OrvikClient.Catching;

/// <summary>
/// What a creature does while it is being caught: states, and for everything that can happen the states it may lead to. Each behaviour says in
/// <see cref="BuildGraph"/> which they are; freezing and the end of the catch are added to all.
/// </summary>
public abstract class AIBehaviour
{
    private static readonly LogCat Log = new("Catch");

    private readonly OrderedDictionary<Type, CreatureState> states = [];
    private readonly CatchableCreature owner;
    private CreatureState? currentState;

    /// <param name="owner">The creature.</param>
    /// <param name="playerPos">What it walks around.</param>
    /// <param name="updater">The time it walks by.</param>
    protected AIBehaviour(CatchableCreature owner, Vector3 playerPos, IUpdateController updater) =>
        (this.owner, CenterPos, Updater) = (owner, playerPos, updater);

    public Vector3 CenterPos { get; }

    public IUpdateController Updater { get; }

    /// <summary>Makes the graph; called once, before it runs.</summary>
    public void Build()
    {
        BuildGraph(owner);
        AddSpecialTranasitions();
    }

    /// <summary>Runs until the catch is decided or the creature has gone.</summary>
    public async Task RunAsync(CancellationToken ct)
    {
        Log.Log($"AI {GetType().Name} Started...");
        currentState = Find(typeof(StateEntryPoint));
        if (currentState == null)
            return;
        try
        {
            while (currentState != null && owner.IsAlive())
            {
                var transition = await currentState.ExecuteStateAsync(ct);
                if (transition == null)
                {
                    if (currentState is StateCatchCompleted)
                        Log.Log($"AI {GetType().Name} - Exiting...");
                    else
                        Log.LogError($"No transition found from active state '{currentState.GetType().Name}'");
                    break;
                }

                currentState = Find(transition.Target);
            }
        }
        catch (OperationCanceledException)
        {
            // The creature has gone.
        }
        catch (Exception ex)
        {
            Log.LogError(ex);
        }

        Log.Log($"AI {GetType().Name} Stopped");
    }

    public void DoAction(ActionType action) => currentState?.DoAction(action);

    protected abstract void BuildGraph(CatchableCreature owner);

    protected CreatureStateBuilder<T> State<T>()
        where T : CreatureState, new()
    {
        var state = new T { Controller = this, Owner = owner };
        states.Add(typeof(T), state);
        return new CreatureStateBuilder<T>(state);
    }

    private CreatureState? Find(Type state)
    {
        if (states.TryGetValue(state, out var found))
            return found;
        Log.LogError($"State not found '{state.Name}'");
        return null;
    }

    private void AddSpecialTranasitions()
    {
        if (states.ContainsKey(typeof(StateCatchCompleted)))
        {
            Log.LogError("StateCatchCompleted is system state - you cannot add it manually!");
            return;
        }

        if (!states.ContainsKey(typeof(StateIdle)))
        {
            Log.LogError("Required StateIdle state does not found!");
            return;
        }

        if (!states.ContainsKey(typeof(StateFreeze)))
        {
            Log.LogError("Required StateFreeze state does not found!");
            return;
        }

        State<StateCatchCompleted>();
        foreach (var state in states.Values.Where(x => x is not StateCatchCompleted))
        {
            state.AddTransition(ActionType.CatchCompleted, 1, null, typeof(StateCatchCompleted));
            if (state is not StateFreeze)
                state.AddTransition(ActionType.Frozen, 1, null, typeof(StateFreeze));
        }
    }
}
