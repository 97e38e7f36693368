namespace SceneEngine;

/// <summary>A loaded scene: the objects without a parent, in order.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    /// <summary>False when a component has failed at its beginning: what it does is missing for as long as the scene lasts.</summary>
    public bool IsWhole { get; internal set; } = true;

    /// <summary>The topmost nodes; destroyed ones stay in the list until the end of the frame.</summary>
    public IReadOnlyList<Node> Roots => RootList;

    internal List<Node> RootList { get; } = [];

    internal void Adopt(SceneObject root)
    {
        RootList.Add(root.Node);
        root.SetScene(this);
    }

    internal void Add(SceneObject root)
    {
        Adopt(root);
        root.RefreshActivity();
    }
}
