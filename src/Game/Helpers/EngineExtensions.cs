using System.Diagnostics.CodeAnalysis;

namespace OrvikClient.Helpers;

/// <summary>Finding parts of objects, with a line in the log when something that must be there is missing.</summary>
public static partial class EngineExtensions
{
    /// <summary>The component of the object; its absence is an error in the log.</summary>
    public static T? GetExistingComponent<T>(this SceneObject obj)
        where T : class
    {
        var found = obj.GetComponent<T>();
        if (found == null)
            DebugEx.DefaultLog.LogError($"{obj.Name}: required component not found: {typeof(T).Name}");
        return found;
    }

    public static T? GetExistingComponent<T>(this Component component)
        where T : class => component.Owner.GetExistingComponent<T>();

    /// <summary>The component of a child found by name or path; its absence is an error in the log.</summary>
    public static T? GetExistingComponent<T>(this SceneObject obj, string childName)
        where T : class
    {
        var found = obj.GetComponent<T>(childName);
        if (found == null)
            DebugEx.DefaultLog.LogError($"{obj.Name}: required component or child object not found: '{childName}'.{typeof(T).Name}");
        return found;
    }

    public static T? GetExistingComponent<T>(this Component component, string childName)
        where T : class => component.Owner.GetExistingComponent<T>(childName);

    public static T? GetComponent<T>(this SceneObject obj, string childName)
        where T : class => obj.Node.Find(childName)?.GetComponent<T>();

    public static T? GetComponent<T>(this Component component, string childName)
        where T : class => component.Owner.GetComponent<T>(childName);

    /// <summary>The component of the named child itself.</summary>
    public static T? GetComponentInChildren<T>(this SceneObject obj, string childName)
        where T : class => obj.GetComponent<T>(childName);

    public static T? GetComponentInChildren<T>(this Component component, string childName)
        where T : class => component.Owner.GetComponent<T>(childName);

    /// <summary>The nearest one above the object; the object itself does not count, as it does when a component asks.</summary>
    public static T? GetComponentInParent<T>(this SceneObject obj)
        where T : class => obj.Node.Parent?.GetComponentInParent<T>();

    public static T GetOrAddComponent<T>(this SceneObject obj)
        where T : Component => obj.GetComponent<T>() ?? obj.AddComponent<T>();

    public static T GetOrAddComponent<T>(this Component component)
        where T : Component => component.Owner.GetOrAddComponent<T>();

    /// <summary>Switches the component off when the object has one.</summary>
    public static void DisableComponent<T>(this SceneObject obj)
        where T : Component
    {
        if (obj.TryGetComponent<T>(out var found))
            found.Enabled = false;
    }

    public static void DisableComponent<T>(this Component component)
        where T : Component => component.Owner.DisableComponent<T>();

    /// <summary>The component of each direct child that has one.</summary>
    public static IEnumerable<T> ChildrenOfType<T>(this Component component)
        where T : class
    {
        int count = component.Node.Children.Count;
        for (int i = 0; i < count && i < component.Node.Children.Count; i++)
        {
            if (component.Node.Children[i].Owner is { IsDestroyed: false } child && child.GetComponent<T>() is { } found)
                yield return found;
        }
    }

    /// <summary>A template, with a warning in the log when there is none.</summary>
    public static SceneObject? LoadPrefab(string path)
    {
        var template = Engine.Current.Resources.Load<SceneObject>(path);
        if (template == null)
            DebugEx.DefaultLog.LogWarning($"Cannot load prefab '{path}'!");
        return template;
    }

    /// <summary>A new instance at the template's own place, with an error in the log when there is no template.</summary>
    public static SceneObject? CreateInstance(string path)
    {
        if (Engine.Current.Resources.Load<SceneObject>(path) is { } template)
            return template.Instantiate();
        DebugEx.DefaultLog.LogError($"Cannot load prefab '{path}'!");
        return null;
    }

    /// <summary>Makes every "\n" written out in a text, and every "|", a new line.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? GetNormalizedLineFeeds(this string? text) =>
        text?.Replace("\\n", "\n", StringComparison.Ordinal).Replace('|', '\n');
}
