namespace OrvikClient.Helpers;

/// <summary>What a pool knows about one of its instances.</summary>
public sealed class PoolObject : Component
{
    /// <summary>The pool that made the instance, and takes it back.</summary>
    public ObjectPool Pool { get; private set; } = null!;

    /// <summary>The template the instance was made from.</summary>
    public SceneObject Template { get; private set; } = null!;

    private IPoolObject[] Listeners { get; set; } = [];

    internal void Init(ObjectPool pool, SceneObject template)
    {
        (Pool, Template) = (pool, template);
        Listeners = Owner.GetComponents<IPoolObject>();
    }

    /// <summary>An error ends the round, and the pool goes on as if everybody had been told.</summary>
    internal void Tell(Action<IPoolObject> message)
    {
        try
        {
            foreach (var listener in Listeners)
                message(listener);
        }
        catch (Exception ex)
        {
            DebugEx.DefaultLog.LogError(ex);
        }
    }
}
