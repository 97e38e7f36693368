namespace OrvikClient.Helpers;

/// <summary>A pool for each template, found by the template, its name or its resource path.</summary>
public sealed class MultiObjectPool(SceneObject root, int reserveCount = 0, Action<SceneObject>? onCreate = null)
{
    private readonly List<(SceneObject Template, ObjectPool Pool)> pools = [];

    public SceneObject Root { get; } = root;

    public SceneObject LockObj(SceneObject template) => (Find(template) ?? Add(template, reserveCount)).LockObj();

    public T? LockObj<T>(T component)
        where T : Component => LockObj(component.Owner).GetExistingComponent<T>();

    /// <summary>By the exact name of a known template, by the name after the first "/", or else as a resource path.</summary>
    public SceneObject? LockObj(string name)
    {
        var template = Find(name);
        int slash = name.IndexOf('/');
        if (template == null && slash >= 0)
            template = Find(name[(slash + 1)..]) ?? EngineExtensions.LoadPrefab(name);
        if (template != null)
            return LockObj(template);
        DebugEx.DefaultLog.LogError($"Cannot find prefab '{name}'!");
        return null;
    }

    public void UnlockObj(SceneObject? instance) => instance.OrNone()?.GetComponent<PoolObject>()?.Pool.UnlockObj(instance);

    public void Reserve(string name, int count)
    {
        if (Engine.Current.Resources.Load<SceneObject>(name) is { } template)
            Reserve(template, count);
        else
            DebugEx.DefaultLog.LogError($"Cannot load prefab '{name}'!");
    }

    public void Reserve(SceneObject template, int count)
    {
        if (Find(template) is { } pool)
            pool.Reserve(count);
        else
            Add(template, count);
    }

    public void Reserve(Component component, int count) => Reserve(component.Owner, count);

    /// <summary>How many instances of a template are handed out now.</summary>
    public int GetObjectCount(SceneObject template) => Find(template)?.CreatedCount ?? 0;

    public void DeleteAll(bool onlyUnused)
    {
        foreach (var (_, pool) in pools)
            pool.DeleteAll(onlyUnused);
    }

    private ObjectPool? Find(SceneObject template) => pools.Find(x => x.Template == template).Pool;

    private SceneObject? Find(string name) => pools.Find(x => x.Template.Name == name).Template;

    private ObjectPool Add(SceneObject template, int reserve)
    {
        var pool = new ObjectPool(template, Root, reserve, onCreate);
        pools.Add((template, pool));
        return pool;
    }
}
