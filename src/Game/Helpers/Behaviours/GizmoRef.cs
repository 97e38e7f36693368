namespace OrvikClient.Helpers;

/// <summary>Puts an instance of a template where its object stands, and hands out its components.</summary>
public sealed class GizmoRef : Component
{
    private readonly CreationTime creationTime = CreationTime.BeforeFirstFrame;
    private readonly bool linkToParent = true;
    private readonly bool setLayer = true;
    private readonly SceneObject? template;
    private readonly bool resetPosition = true;
    private readonly bool resetRotation = true;
    private readonly bool resetScale = true;

    [NotCopied]
    private SceneObject? instance;

    /// <summary>The instance, made when there is none yet.</summary>
    public SceneObject? ExistingInstance
    {
        get
        {
            Create();
            return instance.OrNone();
        }
    }

    public T? GetExistingInstance<T>()
        where T : class => ExistingInstance?.GetExistingComponent<T>();

    public void Create()
    {
        if (instance.IsAlive())
            return;
        if (!template.IsAlive())
        {
            DebugEx.DefaultLog.LogError($"Prefab not set for {this.GetFullPath()}");
            return;
        }

        instance = template.Instantiate(linkToParent ? Node.Parent : Node);
        Place(instance.Node);
        if (setLayer)
            instance.SetLayerRecursive(Owner.Layer);
        instance.SetActive(true);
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

    private void Place(Node node)
    {
        if (resetPosition)
            node.LocalPosition = linkToParent ? Node.LocalPosition : Vector3.Zero;
        if (resetRotation)
            node.LocalRotation = linkToParent ? Node.LocalRotation : Quaternion.Identity;
        if (resetScale)
            node.LocalScale = linkToParent ? Node.LocalScale : Vector3.One;
        if (resetPosition && node is RectNode rect)
            rect.AnchoredPosition = Vector2.Zero;
    }
}
