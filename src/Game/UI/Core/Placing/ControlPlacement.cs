using OrvikClient.Helpers;

namespace OrvikClient.UI.Core;

/// <summary>
/// A place in a window where a shared control appears: <see cref="ItemPrefab"/> becomes its only child. Unless it is given a size, it has
/// that of the control.
/// </summary>
public class ControlPlacement : Control
{
    private SceneObject? itemPrefab;
    private int width;
    private int height;

    [NotCopied]
    private SceneObject? instance;

    [NotCopied]
    private SceneObject? spawnedItemPrefab;

    /// <summary>What the control's template says; 0 where its content decides.</summary>
    [NotCopied]
    private Vector2 ownSize;

    /// <summary>The control's template; another one takes its place with <see cref="AfterEdit"/>.</summary>
    public SceneObject? ItemPrefab
    {
        get => itemPrefab;
        set => itemPrefab = value;
    }

    /// <summary>The control fills the place instead of standing in its middle.</summary>
    public virtual bool DockControl { get; set; } = true;

    /// <summary>0 for the control's own width.</summary>
    public int Width
    {
        get => width;
        set => Change(ref width, value);
    }

    /// <summary>0 for the control's own height.</summary>
    public int Height
    {
        get => height;
        set => Change(ref height, value);
    }

    public RectNode? InstanceTransform => instance?.Node as RectNode;

    /// <summary>The control's component, also before the place was first active.</summary>
    public T? GetExistingInstance<T>()
        where T : class
    {
        if (instance == null)
            UpdateInstance(itemPrefab);
        return instance?.GetComponent<T>();
    }

    /// <summary>To be called when the place's settings have changed.</summary>
    public void AfterEdit() => OnAfterEdited();

    protected virtual void OnAfterCreated(SceneObject control)
    {
    }

    protected virtual void OnAfterEdited() => UpdateInstance(itemPrefab);

    protected virtual void OnBeforeDestroy(SceneObject control)
    {
    }

    protected override void OnEnable() => UpdateInstance(itemPrefab);

    protected override void OnDestroy() => UpdateInstance(null);

    protected override Vector2 MeasureContent(float available)
    {
        if (InstanceTransform is not { } inner)
            return Vector2.Zero;
        var wanted = Measure(inner, available);
        return new Vector2(
            width > 0 ? width : ownSize.X > 0 ? ownSize.X : wanted.X,
            height > 0 ? height : ownSize.Y > 0 ? ownSize.Y : wanted.Y);
    }

    protected override void ArrangeContent()
    {
        if (InstanceTransform is not { } inner)
            return;
        var place = Rect.LocalRect;
        var size = DockControl ? place.Size : MeasureContent(place.Width);
        Place(inner, new Rect(place.Center - size / 2, size));
    }

    private void UpdateInstance(SceneObject? template)
    {
        if (template == spawnedItemPrefab)
            return;
        if (instance != null)
        {
            OnBeforeDestroy(instance);
            instance.Destroy();
        }

        (instance, spawnedItemPrefab) = (null, template);
        if (template == null)
            return;
        Node.DestroyAllChildren();
        instance = template.Instantiate(Node);
        instance.ResetPRS();
        if (InstanceTransform is { } rect)
            ownSize = new Vector2(rect.FitsWidth ? 0 : rect.Size.X, rect.FitsHeight ? 0 : rect.Size.Y);

        OnAfterCreated(instance);
    }
}
