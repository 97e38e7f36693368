using System.Diagnostics.CodeAnalysis;

namespace SceneEngine;

/// <summary>
/// The scenes of the running game. A scene is a template named "Scenes/NAME" with a <c>Scene</c> element at its top;
/// its children become the scene's objects.
/// </summary>
public sealed class SceneManager
{
    private readonly Engine engine;
    private readonly List<Scene> scenes = [new Scene("")];

    internal SceneManager(Engine engine) => this.engine = engine;

    /// <summary>The scene that new objects go to.</summary>
    public Scene Active => scenes[0];

    /// <summary>Every loaded scene; the active one first.</summary>
    public IReadOnlyList<Scene> All => scenes;

    /// <summary>
    /// Ends the loaded scenes, with all callbacks, and then creates the objects of another one. Objects that survive scene loads go along.
    /// False, with everything left as it was, when there is no such scene.
    /// </summary>
    public bool Load(string name)
    {
        if (!TryFind(name, out var template))
            return false;
        var next = new Scene(name);
        Unload(withSurvivors: false);
        foreach (var root in scenes.SelectMany(x => x.RootList).ToArray())
        {
            root.Owner.Scene!.RootList.Remove(root);
            next.Adopt(root.Owner);
        }

        scenes.Clear();
        scenes.Add(next);
        Fill(next, template);
        return true;
    }

    /// <summary>Creates the objects of another scene beside those that are there; false when there is no such scene.</summary>
    public bool LoadBeside(string name)
    {
        if (!TryFind(name, out var template))
            return false;
        var next = new Scene(name);
        scenes.Add(next);
        Fill(next, template);
        return true;
    }

    /// <summary>Waits for the next frame, so that what the current one began can end, and loads then.</summary>
    public async Task<bool> LoadAsync(string name, bool beside = false)
    {
        await engine.Frame.Next();
        return beside ? LoadBeside(name) : Load(name);
    }

    /// <summary>All living parts of a class or interface in all scenes, in hierarchy order.</summary>
    public List<T> FindAll<T>(bool includeInactive = false)
        where T : class =>
        [.. scenes.SelectMany(x => x.RootList).SelectMany(x => x.Owner.GetComponentsInChildren<T>(includeInactive))];

    /// <summary>The topmost object of a name, or the one at the end of a "/"-separated path.</summary>
    public SceneObject? Find(string path)
    {
        string[] parts = path.Split('/', 2);
        var roots = scenes.SelectMany(x => x.RootList).Where(x => !x.IsDestroyed && x.Owner.Name == parts[0]);
        return roots.Select(x => parts.Length == 1 ? x : x.Find(parts[1])).FirstOrDefault(x => x != null)?.Owner;
    }

    /// <summary>Destroys what stands in the scenes, with all callbacks, and what those callbacks make.</summary>
    internal void Unload(bool withSurvivors)
    {
        // Who makes himself anew each time he is destroyed does not get his way for ever.
        for (int round = 0; round < 100; round++)
        {
            var leaving = scenes.SelectMany(x => x.RootList).Where(x => withSurvivors || x.IsDestroyed || !x.Owner.SurvivesSceneLoad).ToArray();
            if (leaving.Length == 0)
                return;
            foreach (var root in leaving)
            {
                root.Owner.Destroy();
                root.Owner.Bury();
            }
        }
    }

    private bool TryFind(string name, [NotNullWhen(true)] out SceneObject? template)
    {
        template = engine.Resources.Load<SceneObject>("Scenes/" + name);
        return template != null;
    }

    private void Fill(Scene scene, SceneObject template)
    {
        // All together below one sleeping copy first, so that references between them hold.
        var copy = ObjectCopier.Copy(template);
        var roots = copy.Node.ChildList.ToArray();
        foreach (var root in roots)
        {
            root.Detach();
            scene.Adopt(root.Owner);
        }

        foreach (var root in roots)
            root.Owner.RefreshActivity();
    }
}
