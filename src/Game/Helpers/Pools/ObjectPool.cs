namespace OrvikClient.Helpers;

/// <summary>
/// Instances of one template, made once and used again. What they show and where they stand is up to their callbacks and to whoever
/// takes them: the pool neither activates nor moves what it hands out.
/// </summary>
public sealed class ObjectPool
{
    private readonly SceneObject template;
    private readonly SceneObject root;
    private readonly Action<SceneObject>? onCreate;
    private readonly Stack<PoolObject> free = new();
    private readonly List<PoolObject> total = [];

    public ObjectPool(SceneObject template, SceneObject root, int reserveCount = 0, Action<SceneObject>? onCreate = null)
    {
        (this.template, this.root, this.onCreate) = (template, root, onCreate);
        Reserve(reserveCount);
    }

    /// <summary>How many instances are handed out now.</summary>
    public int CreatedCount => total.Count - free.Count;

    /// <summary>Makes instances until so many are free.</summary>
    public void Reserve(int totalCount)
    {
        while (free.Count < totalCount)
            free.Push(Create());
    }

    public SceneObject LockObj()
    {
        // Somebody may have destroyed what was lying here, together with the root for example.
        PoolObject? taken = null;
        while (!taken.IsAlive() && free.TryPop(out taken))
        {
            if (!taken.IsAlive())
                total.Remove(taken);
        }

        if (!taken.IsAlive())
            taken = Create();
        taken.Tell(static x => x.OnBeforeLock());
        return taken.Owner;
    }

    public void UnlockObj(SceneObject? instance) => UnlockObj(instance.OrNone()?.GetComponent<PoolObject>());

    public void UnlockObj(PoolObject? instance)
    {
        if (!instance.IsAlive())
            return;
        if (free.Contains(instance))
        {
            DebugEx.DefaultLog.LogWarning($"This object is currently in _free Stack. {instance.Owner.Name}");
            return;
        }

        instance.Tell(static x => x.OnBeforeUnlock());
        if (root.IsAlive())
            instance.Node.SetParent(root.Node, keepWorld: false);
        free.Push(instance);
    }

    /// <summary>Takes back everything that is handed out and forgets what was destroyed meanwhile.</summary>
    public void UnlockAll()
    {
        foreach (var instance in total.Except(free).ToArray())
        {
            if (instance.IsAlive())
                UnlockObj(instance);
            else
                total.Remove(instance);
        }
    }

    /// <summary>Destroys the free instances, or those handed out as well.</summary>
    public void DeleteAll(bool onlyUnused)
    {
        foreach (var instance in onlyUnused ? [.. free] : total.ToArray())
        {
            instance.Owner.Destroy();
            total.Remove(instance);
        }

        free.Clear();
    }

    private PoolObject Create()
    {
        var made = root.InstantiateChild(template, alignToParent: false);
        var instance = made.AddComponent<PoolObject>();
        onCreate?.Invoke(made);
        instance.Init(this, template);
        total.Add(instance);
        instance.Tell(static x => x.OnBeforeUnlock());
        return instance;
    }
}
