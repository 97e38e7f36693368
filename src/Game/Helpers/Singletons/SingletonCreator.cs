namespace OrvikClient.Helpers;

/// <summary>Makes a manager from its template when none is alive, so that every scene can be started on its own.</summary>
public class SingletonCreator : Component
{
    private static readonly LogCat Log = new("Core");

    private readonly SceneObject? template;

    protected override void OnCreate()
    {
        if (!template.IsAlive() || template.GetComponent<ISingleton>() is not { } manager)
            return;
        if (manager.Current.IsAlive())
        {
            OnInstanceFound();
            return;
        }

        template.Instantiate().SetActive(true);
        Log.Log($"{Owner.Name}: Created {manager.GetType().Name}");
        OnAfterCreated();
    }

    protected virtual void OnAfterCreated()
    {
    }

    protected virtual void OnInstanceFound()
    {
    }
}
