namespace SceneEngine;

/// <summary>What happens in a state of a <see cref="StateMachine"/> besides its clip.</summary>
public abstract class StateBehaviour
{
    public virtual void OnEnter(StateMachine machine)
    {
    }

    /// <summary>Each frame in the state.</summary>
    public virtual void OnUpdate(StateMachine machine)
    {
    }

    public virtual void OnExit(StateMachine machine)
    {
    }
}
