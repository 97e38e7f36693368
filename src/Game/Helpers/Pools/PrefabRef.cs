namespace OrvikClient.Helpers;

/// <summary>Keeps one instance of a template as its child while it is enabled.</summary>
public class PrefabRef : Component
{
    private readonly SceneObject? template;

    [NotCopied]
    private SceneObject? instance;

    [NotCopied]
    private SceneObject? spawnedPrefab;

    /// <summary>The component of the instance, which is made first when there is none.</summary>
    public T? GetExistingInstance<T>()
        where T : class
    {
        if (!instance.IsAlive())
            UpdateInstance(template);
        return instance.OrNone()?.GetExistingComponent<T>();
    }

    /// <summary>Replaces everything below this object by an instance of another template, or by nothing.</summary>
    public void UpdateInstance(SceneObject? newTemplate)
    {
        if (spawnedPrefab == newTemplate)
            return;
        for (int i = Node.Children.Count - 1; i >= 0; i--)
        {
            var child = Node.Children[i].Owner;
            if (child == instance)
            {
                OnBeforeDestroy(child);
                instance = null;
                spawnedPrefab = null;
            }

            child.Destroy();
        }

        if (!newTemplate.IsAlive())
            return;
        instance = Owner.InstantiateChild(newTemplate, alignToParent: false);
        spawnedPrefab = newTemplate;
        OnAfterCreated(instance);
    }

    protected virtual void OnAfterCreated(SceneObject made)
    {
    }

    protected virtual void OnBeforeDestroy(SceneObject made)
    {
    }

    protected override void OnEnable() => UpdateInstance(template);

    protected override void OnDisable() => UpdateInstance(null);
}
