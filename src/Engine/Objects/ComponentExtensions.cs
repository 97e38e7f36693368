namespace SceneEngine;

/// <summary>Searches and copies that begin at a component.</summary>
public static class ComponentExtensions
{
    /// <summary>The first part of a class or interface on the component's object or the nearest object above it.</summary>
    public static T? GetComponentInParent<T>(this Component component)
        where T : class
    {
        for (var node = component.Node; node != null; node = node.Parent)
        {
            if (node.Owner.GetComponent<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Copies the component's whole object, see <see cref="SceneObject.Instantiate"/>, and gives the same component of the copy.</summary>
    public static T Instantiate<T>(this T component, Node? parent = null)
        where T : Component
    {
        int index = component.Owner.Parts.IndexOf(component);
        return (T)component.Owner.Instantiate(parent).Components[index];
    }
}
