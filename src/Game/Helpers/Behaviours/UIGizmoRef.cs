namespace OrvikClient.Helpers;

/// <summary>Puts an instance of a template into its interface element, and hands out its components.</summary>
public sealed class UIGizmoRef : Component
{
    private readonly CreationTime creationTime = CreationTime.BeforeFirstFrame;
    private readonly RectNode? template;
    private readonly bool dockControl;

    [NotCopied]
    private RectNode? instance;

    /// <summary>The component of the instance, which is made when there is none yet.</summary>
    public T? Get<T>()
        where T : class
    {
        Create();
        return instance.OrNone()?.GetExistingComponent<T>();
    }

    public void Create()
    {
        if (instance.IsAlive() || this.GetExistingComponent<RectNode>() is not { } place)
            return;
        if (!template.IsAlive())
        {
            DebugEx.DefaultLog.LogError($"Prefab not set for {this.GetFullPath()}");
            return;
        }

        instance = template.Instantiate(place);
        if (dockControl)
            instance.SizeOffset = Vector2.Zero;
        else
            instance.AnchoredPosition = Vector2.Zero;
        instance.Owner.SetActive(true);
    }

    protected override void OnCreate()
    {
        if (creationTime == CreationTime.AtCreation)
            Create();
    }

    protected override void OnStart()
    {
        if (creationTime == CreationTime.BeforeFirstFrame)
            Create();
    }
}
