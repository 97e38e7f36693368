using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Where an object stands: its parent, its ordered children, and its position, rotation and scale within the parent.
/// The space is left-handed: x right (east), y up, z forward (north); one unit is one metre; angles are in degrees.
/// </summary>
public class Node : Component
{
    private static readonly List<Node> NoNodes = [];

    [NotCopied]
    private readonly List<Node> children = [];

    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;

    [NotCopied]
    private Matrix4x4 toWorld;

    [NotCopied]
    private bool isMoved = true;

    [NotCopied]
    public Node? Parent { get; private set; }

    /// <summary>The children in order; destroyed ones stay in the list until the end of the frame.</summary>
    public IReadOnlyList<Node> Children => children;

    /// <summary>The topmost node above this one, or this one.</summary>
    public Node Root => Parent?.Root ?? this;

    /// <summary>The place among the parent's children. Setting it moves the node there; too large means last.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            if (!siblings.Remove(this))
                return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            MarkReparented();
        }
    }

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees about x, y and z, each in [0, 360) when read.</summary>
    public Vector3 LocalEuler
    {
        get => LocalRotation.ToEuler();
        set => LocalRotation = SceneEngine.Rotation.FromEuler(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocalPoint(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Euler
    {
        get => Rotation.ToEuler();
        set => Rotation = SceneEngine.Rotation.FromEuler(value);
    }

    /// <summary>How large the node's units are in the world; exact as long as no turned node stands in an unevenly scaled one.</summary>
    public Vector3 WorldScale => Parent == null ? localScale : Parent.WorldScale * localScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Takes points of this node's space to the world; vectors stand left of the matrix.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            if (isMoved)
            {
                toWorld = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
                toWorld.Translation = LocalPosition;
                if (Parent != null)
                    toWorld *= Parent.ToWorld;
                isMoved = false;
            }

            return toWorld;
        }
    }

    internal List<Node> ChildList => children;

    private List<Node> Siblings => Parent?.children ?? Owner.Scene?.RootList ?? NoNodes;

    /// <summary>
    /// Puts the node below another one, as its last child, or at the top of its scene. It either keeps standing where it stands in the
    /// world, or keeps its local values and so moves along into the new parent's space.
    /// </summary>
    public void SetParent(Node? parent, bool keepWorld)
    {
        if (parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new ArgumentException($"{Owner.FullPath} cannot stand below itself");
        }

        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        var scene = Owner.Scene;
        Detach();
        Parent = parent;
        if (parent != null)
            parent.children.Add(this);
        else
            scene?.Adopt(Owner);
        MarkReparented();
        if (keepWorld)
        {
            var above = parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Divide(scale.Z, above.Z));
            Rotation = rotation;
            Position = position;
        }

        Owner.RefreshActivity();
    }

    /// <summary>
    /// The child with a name, or the one at the end of a "/"-separated path of names; null when there is none.
    /// </summary>
    public Node? Find(string path)
    {
        Node? at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            at = at.FindChild(path.AsSpan()[part]);
            if (at == null)
                return null;
        }

        return at;
    }

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>A world point in this node's space; unchanged when the node is scaled to nothing.</summary>
    public Vector3 ToLocalPoint(Vector3 world) =>
        Matrix4x4.Invert(ToWorld, out var toLocal) ? Vector3.Transform(world, toLocal) : world;

    /// <summary>Turns forward towards a point of the world.</summary>
    public void LookAt(Vector3 point) => Rotation = SceneEngine.Rotation.Look(point - Position);

    /// <summary>Reads an attribute of a template that says where the object stands; false when it says something else.</summary>
    internal virtual bool ReadAttribute(string name, string value)
    {
        switch (name)
        {
            case "pos":
                LocalPosition = AuthoredText.Parse<Vector3>(value);
                return true;
            case "rot":
                LocalEuler = AuthoredText.Parse<Vector3>(value);
                return true;
            case "scale":
                LocalScale = AuthoredText.Parse<Vector3>(value);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Takes the node out of its parent or scene; only for the engine, as such an object sleeps for good.</summary>
    internal void Detach()
    {
        Siblings.Remove(this);
        Parent = null;
        Owner.SetScene(null);
    }

    internal virtual void MarkReparented() => MarkMoved();

    internal virtual void MarkMoved()
    {
        if (isMoved)
            return;
        isMoved = true;
        foreach (var child in children)
            child.MarkMoved();
    }

    private static float Divide(float a, float b) => b == 0 ? a : a / b;

    private Node? FindChild(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
        {
            if (!child.IsDestroyed && name.SequenceEqual(child.Owner.Name))
                return child;
        }

        return null;
    }
}
