namespace OrvikClient.UI.Core;

/// <summary>A window that fills the screen, with a 3D scene behind it.</summary>
public abstract class Background3DWindow : BaseWindow, IBackground3DWindow
{
    private readonly string backgroundName = "";

    [NotCopied]
    private readonly Background3D background = new();

    public virtual Camera? Camera3d => background.Camera;

    public virtual T? GetBackground<T>()
        where T : class => background.Get<T>();

    /// <summary>Takes a scene that belongs to somebody else, who shows and hides it.</summary>
    public void SetBackground(SceneObject? value) => background.Set(value);

    protected override void OnAwake() => background.Create(backgroundName);

    protected override void OnAfterShow() => background.SetActive(true);

    protected override void OnBeforeHide() => background.SetActive(false);

    protected override void OnBeforeDestroy() => background.Destroy();
}
