namespace OrvikClient.Catching;

/// <summary>Writes down where a state leads to.</summary>
public sealed class CreatureStateBuilder<T>(T state)
    where T : CreatureState
{
    /// <summary>Where it always goes when it is done.</summary>
    public CreatureStateBuilder<T> Transition<TTarget>()
        where TTarget : CreatureState => Transition<TTarget>(ActionType.Completed, 1);

    public CreatureStateBuilder<T> Transition<TTarget>(ActionType action)
        where TTarget : CreatureState => Transition<TTarget>(action, 1);

    public CreatureStateBuilder<T> Transition<TTarget>(float probability)
        where TTarget : CreatureState => Transition<TTarget>(ActionType.Completed, probability);

    /// <param name="action">What leads there.</param>
    /// <param name="probability">Beside the state's other ways for the same action.</param>
    /// <param name="condition">The way is open only while it says so.</param>
    public CreatureStateBuilder<T> Transition<TTarget>(ActionType action, float probability, Func<bool>? condition = null)
        where TTarget : CreatureState
    {
        state.AddTransition(action, probability, condition, typeof(TTarget));
        return this;
    }

    public CreatureStateBuilder<T> SetTimeout(RangeF seconds)
    {
        state.SetTimeout(seconds);
        return this;
    }
}
