using OrvikClient.Helpers;

namespace OrvikClient.UI.Core;

/// <summary>The 3D scene behind a window: made by the window from a template, or somebody else's, who then shows and hides it himself.</summary>
internal sealed class Background3D
{
    private SceneObject? background;
    private bool isCreated;

    public Camera? Camera { get; private set; }

    public void Create(string name)
    {
        if (name.Length == 0 || EngineExtensions.CreateInstance(name) is not { } made)
            return;
        made.SetActive(false);
        made.SurvivesSceneLoad = true;
        (background, isCreated) = (made, true);
        Camera = made.GetComponentInChildren<Camera>(includeInactive: true);
    }

    public void Set(SceneObject? value) => (background, isCreated) = (value, false);

    public T? Get<T>()
        where T : class => background.OrNone()?.GetComponent<T>();

    public void SetActive(bool active)
    {
        if (isCreated)
            background.OrNone()?.SetActive(active);
    }

    public void Destroy()
    {
        if (isCreated)
            background.OrNone()?.Destroy();
        background = null;
    }
}
