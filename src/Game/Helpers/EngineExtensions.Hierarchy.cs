namespace OrvikClient.Helpers;

/// <summary>Objects below objects: hanging them up, walking through them, clearing them away.</summary>
public static partial class EngineExtensions
{
    /// <summary>Hangs a child below the object and then sets back what is asked for of its place; the rest stays as it was in the world.</summary>
    public static void AddChildResetPRS(this SceneObject obj, SceneObject child, bool resetPos = true, bool resetRot = true, bool resetScale = true)
    {
        child.Node.SetParent(obj.Node, keepWorld: true);
        child.ResetPRS(resetPos, resetRot, resetScale);
    }

    public static void AddChildResetPRS(this SceneObject obj, Component child, bool resetPos = true, bool resetRot = true, bool resetScale = true) =>
        obj.AddChildResetPRS(child.Owner, resetPos, resetRot, resetScale);

    public static void AddChildResetPRS(this Component obj, SceneObject child, bool resetPos = true, bool resetRot = true, bool resetScale = true) =>
        obj.Owner.AddChildResetPRS(child, resetPos, resetRot, resetScale);

    public static void AddChildResetPRS(this Component obj, Component child, bool resetPos = true, bool resetRot = true, bool resetScale = true) =>
        obj.Owner.AddChildResetPRS(child.Owner, resetPos, resetRot, resetScale);

    /// <summary>Hangs a child below the object at a place of its own, neither turned nor scaled.</summary>
    public static void AddChildResetPRS(this SceneObject obj, SceneObject child, Vector3 localPosition)
    {
        obj.AddChildResetPRS(child);
        child.Node.LocalPosition = localPosition;
    }

    public static void AddChildResetPRS(this SceneObject obj, Component child, Vector3 localPosition) =>
        obj.AddChildResetPRS(child.Owner, localPosition);

    public static void AddChildResetPRS(this Component obj, SceneObject child, Vector3 localPosition) =>
        obj.Owner.AddChildResetPRS(child, localPosition);

    public static void AddChildResetPRS(this Component obj, Component child, Vector3 localPosition) =>
        obj.Owner.AddChildResetPRS(child.Owner, localPosition);

    public static void ResetPRS(this SceneObject obj, bool resetPos = true, bool resetRot = true, bool resetScale = true)
    {
        if (resetPos)
            obj.Node.LocalPosition = Vector3.Zero;
        if (resetRot)
            obj.Node.LocalRotation = Quaternion.Identity;
        if (resetScale)
            obj.Node.LocalScale = Vector3.One;
    }

    public static void ResetPRS(this Component component, bool resetPos = true, bool resetRot = true, bool resetScale = true) =>
        component.Owner.ResetPRS(resetPos, resetRot, resetScale);

    /// <summary>Stands where the other one stands in the world, and takes its local scale when asked to.</summary>
    public static void AlignAs(this SceneObject obj, SceneObject other, bool scale = false)
    {
        (obj.Node.Position, obj.Node.Rotation) = (other.Node.Position, other.Node.Rotation);
        if (scale)
            obj.Node.LocalScale = other.Node.LocalScale;
    }

    public static void AlignAs(this SceneObject obj, Component other, bool scale = false) => obj.AlignAs(other.Owner, scale);

    public static void AlignAs(this Component obj, SceneObject other, bool scale = false) => obj.Owner.AlignAs(other, scale);

    public static void AlignAs(this Component obj, Component other, bool scale = false) => obj.Owner.AlignAs(other.Owner, scale);

    public static void CopyPRS(this SceneObject obj, SceneObject item) => obj.AlignAs(item, scale: true);

    public static void CopyPRS(this SceneObject obj, Component item) => obj.AlignAs(item, scale: true);

    public static void CopyPRS(this Component obj, SceneObject item) => obj.AlignAs(item, scale: true);

    public static void CopyPRS(this Component obj, Component item) => obj.AlignAs(item, scale: true);

    /// <summary>A new instance: beside the object and standing as it does, or below it at its place.</summary>
    public static SceneObject InstantiateChild(this SceneObject obj, SceneObject template, bool alignToParent)
    {
        if (!alignToParent)
        {
            var child = template.Instantiate(obj.Node);
            child.ResetPRS();
            return child;
        }

        var sibling = template.Instantiate();
        sibling.Node.SetParent(obj.Node.Parent, keepWorld: true);
        sibling.AlignAs(obj, scale: true);
        return sibling;
    }

    public static SceneObject InstantiateChild(this Component obj, SceneObject template, bool alignToParent) =>
        obj.Owner.InstantiateChild(template, alignToParent);

    /// <summary>Leaves the node without children at once; what they still have to do they do at the end of the frame.</summary>
    public static void DestroyAllChildren(this Node node)
    {
        while (node.Children.Count > 0)
        {
            var child = node.Children[0];
            child.SetParent(null, keepWorld: false);
            child.Owner.Destroy();
        }
    }

    public static SceneObject? GetRootObject(this SceneObject? obj) => obj?.Node.Root.Owner;

    public static string GetFullPath(this Component? component) => component == null ? "[null]" : component.Owner.FullPath;

    public static string GetFullPath(this SceneObject? obj) => obj?.FullPath ?? "";

    /// <summary>
    /// Follows the names of a path, blanks around them and empty ones left out. The first name is the object's own, unless
    /// <paramref name="skipMain"/> says that the path begins below it.
    /// </summary>
    public static SceneObject? FindChildByPath(this SceneObject? obj, string path, bool skipMain = false)
    {
        if (obj == null)
            return null;
        string[] parts = path.Split('/');
        if (!skipMain && parts[0] != obj.Name)
            return null;
        Node? at = obj.Node;
        foreach (string part in parts.Skip(skipMain ? 0 : 1).Select(x => x.Trim()).Where(x => x.Length > 0))
        {
            at = at.Find(part);
            if (at == null)
                return null;
        }

        return at.Owner;
    }

    public static SceneObject? FindChildByPath(this Component component, string path, bool skipMain = false) =>
        component.Owner.FindChildByPath(path, skipMain);

    /// <summary>The node itself or the first one below it with a name, in whatever case.</summary>
    public static Node? FindRecursive(this Node node, string name)
    {
        if (node.Owner.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
            return node;
        return node.Children.Where(x => !x.IsDestroyed).Select(x => x.FindRecursive(name)).FirstOrDefault(x => x != null);
    }

    /// <summary>The children, each followed by what is below it when asked for. A child that the filter rejects is left out with everything below.</summary>
    public static IEnumerable<SceneObject> IterateChildren(this SceneObject obj, Func<SceneObject, bool>? filter = null, bool recursive = false)
    {
        int count = obj.Node.Children.Count;
        for (int i = 0; i < count && i < obj.Node.Children.Count; i++)
        {
            var child = obj.Node.Children[i].Owner;
            if (filter != null && !filter(child))
                continue;
            yield return child;
            if (!recursive)
                continue;
            foreach (var below in child.IterateChildren(filter, recursive: true))
                yield return below;
        }
    }

    public static void SetLayer(this Node node, int layer) => node.Owner.SetLayerRecursive(layer);

    /// <summary>Puts the object and everything below it on a layer.</summary>
    public static void SetLayerRecursive(this SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Node.Children)
        {
            if (!child.IsDestroyed)
                child.Owner.SetLayerRecursive(layer);
        }
    }
}
