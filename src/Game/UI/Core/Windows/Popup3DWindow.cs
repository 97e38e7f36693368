namespace OrvikClient.UI.Core;

/// <summary>A popup with a 3D scene behind it. It appears without a movement, and what lies behind the scene isn't blurred.</summary>
public abstract class Popup3DWindow : PopupWindow, IBackground3DWindow
{
    private readonly string backgroundName = "";

    [NotCopied]
    private readonly Background3D background = new();

    public virtual Camera? Camera3d => background.Camera;

    public sealed override bool IsAnsweredByEnter => false;

    public sealed override BlurModeType BlurMode => BlurModeType.ForceOff;

    public virtual T? GetBackground<T>()
        where T : class => background.Get<T>();

    /// <summary>Takes a scene that belongs to somebody else, who shows and hides it.</summary>
    public void SetBackground(SceneObject? value) => background.Set(value);

    protected override void OnAwake()
    {
        base.OnAwake();
        background.Create(backgroundName);
    }

    protected override void OnAfterShow() => background.SetActive(true);

    protected override void OnBeforeHide()
    {
        background.SetActive(false);
        base.OnBeforeHide();
    }

    protected override void OnBeforeDestroy() => background.Destroy();
}
