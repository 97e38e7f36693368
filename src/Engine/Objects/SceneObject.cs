using System.Diagnostics.CodeAnalysis;

namespace SceneEngine;

/// <summary>
/// One thing in a scene: a name, a layer, a place (<see cref="Node"/>) and the components that make it what it is.
/// Templates are scene objects too, which stand in no scene and therefore sleep; <see cref="Instantiate"/> brings a copy to life.
/// </summary>
public sealed class SceneObject : SceneEntity
{
    [ThreadStatic] private static int settling;

    private readonly List<Component> components = [];
    private Scene? scene;

    /// <summary>Makes an active object in the current scene, or below <paramref name="parent"/>.</summary>
    public SceneObject(string name, Node? parent = null)
        : this(new Node(), name)
    {
        Enter(parent);
    }

    private SceneObject(Node node, string name)
    {
        Name = name;
        Node = node;
        node.Owner = this;
        components.Add(node);
    }

    public string Name { get; set; }

    /// <summary>One of <see cref="Layers"/>: decides which cameras see the object and which rays meet it.</summary>
    public int Layer { get; set; }

    public Node Node { get; }

    /// <summary>The object's own switch; see <see cref="SetActive"/>.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>True when the object and everything above it is switched on, in a scene and alive.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Keeps an object without a parent, and everything below it, when another scene takes over.</summary>
    public bool SurvivesSceneLoad { get; set; }

    /// <summary>The scene the object stands in; none for templates.</summary>
    public Scene? Scene => Node.Root.Owner.scene;

    /// <summary>All parts in the order they were added, the node first.</summary>
    public IReadOnlyList<Component> Components => components;

    /// <summary>The same for loops that run often: these cost nothing.</summary>
    internal List<Component> Parts => components;

    /// <summary>The names from the top down, joined by "/".</summary>
    public string FullPath => Node.Parent is { } parent ? $"{parent.Owner.FullPath}/{Name}" : Name;

    /// <summary>Makes an active interface element: an object placed by a <see cref="RectNode"/>.</summary>
    public static SceneObject NewRect(string name, Node? parent = null)
    {
        var made = Asleep(name, new RectNode());
        made.Enter(parent);
        return made;
    }

    /// <summary>Makes an object that stands in no scene and so sleeps, as templates do.</summary>
    internal static SceneObject Asleep(string name, Node node) => new(node, name);

    /// <summary>Switches the object and everything below it; the callbacks run inside the call.</summary>
    public void SetActive(bool active)
    {
        if (ActiveSelf == active)
            return;
        ActiveSelf = active;
        RefreshActivity();
    }

    /// <summary>Adds a part; when the object is active, the part's <c>OnCreate</c> and <c>OnEnable</c> have run when this returns.</summary>
    public T AddComponent<T>()
        where T : Component => (T)AddComponent(typeof(T));

    public Component AddComponent(Type type)
    {
        if (type.IsAssignableTo(typeof(Node)))
            throw new ArgumentException($"{FullPath} has its node already");
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        Attach(component);
        component.Settle();
        return component;
    }

    /// <summary>The first living part of a class or interface.</summary>
    public T? GetComponent<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T found && !component.IsDestroyed)
                return found;
        }

        return null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? found)
        where T : class => (found = GetComponent<T>()) != null;

    /// <summary>All living parts of a class or interface, in the order they were added.</summary>
    public T[] GetComponents<T>()
        where T : class => [.. components.Where(x => !x.IsDestroyed).OfType<T>()];

    /// <summary>The first part of a class or interface on this object or below it, in hierarchy order.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (IsDestroyed || !(includeInactive || ActiveInHierarchy))
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        foreach (var child in Node.ChildList)
        {
            if (child.Owner.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All parts of a class or interface on this object and below it, in hierarchy order.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>
    /// A living copy of this object with everything below it, fields and all; references inside the copied tree point into the copy.
    /// It stands below <paramref name="parent"/> (or in the current scene) with the original's own placement values, and the
    /// <c>OnCreate</c> of an active copy has run when this returns.
    /// </summary>
    public SceneObject Instantiate(Node? parent = null)
    {
        var copy = ObjectCopier.Copy(this);
        copy.Enter(parent);
        return copy;
    }

    public override void Destroy()
    {
        if (IsDestroyed)
            return;
        bool lives = Scene != null;
        MarkDestroyed();
        if (lives)
            Engine.Current.BuryLater(this);
        else
            Node.Detach();
    }

    public override string ToString() => FullPath;

    /// <summary>How many templates deep the object was declared; 0 for the template's own ones.</summary>
    internal int Nesting { get; set; }

    internal void MarkNested()
    {
        Nesting++;
        foreach (var child in Node.ChildList)
            child.Owner.MarkNested();
    }

    internal void Attach(Component component)
    {
        component.Owner = this;
        components.Add(component);
    }

    internal void Remove(Component component) => components.Remove(component);

    /// <summary>Goes to the top of a scene, or leaves it.</summary>
    internal void SetScene(Scene? value) => scene = value;

    internal void Enter(Node? parent)
    {
        if (parent != null)
            Node.SetParent(parent, keepWorld: false);
        else
            Engine.Current.Scenes.Active.Add(this);
    }

    /// <summary>Follows the switches of this object and those above it, with the callbacks of everything that changed.</summary>
    internal void RefreshActivity()
    {
        bool active = !IsDestroyed && ActiveSelf && (Node.Parent?.Owner.ActiveInHierarchy ?? scene != null);
        // While callbacks of another change are running, flags may be right and their callbacks still to come.
        if (active == ActiveInHierarchy && settling == 0)
            return;
        // All flags first: what wakes may look for its neighbours.
        if (active != ActiveInHierarchy)
            MarkActivity(active);
        settling++;
        Settle();
        settling--;
    }

    /// <summary>The last callbacks of a destroyed object and everything below it; afterwards it is gone from the scene.</summary>
    internal void Bury()
    {
        if (!IsDestroyed)
            MarkDestroyed();
        for (int i = 0; i < components.Count; i++)
            components[i].Bury();
        foreach (var child in Node.ChildList.ToArray())
            child.Owner.Bury();
        Node.Detach();
    }

    private void Collect<T>(List<T> found, bool includeInactive)
        where T : class
    {
        if (IsDestroyed || !(includeInactive || ActiveInHierarchy))
            return;
        foreach (var component in components)
        {
            if (component is T wanted && !component.IsDestroyed)
                found.Add(wanted);
        }

        foreach (var child in Node.ChildList)
            child.Owner.Collect(found, includeInactive);
    }

    private void MarkActivity(bool active)
    {
        ActiveInHierarchy = active;
        foreach (var child in Node.ChildList)
        {
            if (child.Owner.ActiveSelf && !child.Owner.IsDestroyed)
                child.Owner.MarkActivity(active);
        }
    }

    private void Settle()
    {
        for (int i = 0; i < components.Count; i++)
        {
            if (!ActiveInHierarchy)
                components[i].StopAllRoutines();
            components[i].Settle();
        }

        // A copy of the list, because callbacks move children about.
        foreach (var child in Node.ChildList.ToArray())
        {
            if (child.Owner.ActiveSelf)
                child.Owner.Settle();
        }
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        ActiveInHierarchy = false;
        foreach (var component in components)
        {
            component.IsDestroyed = true;
            component.Withdraw();
        }

        foreach (var child in Node.ChildList)
            child.Owner.MarkDestroyed();
    }
}
