using System.Collections.Concurrent;
using System.Reflection;

namespace SceneEngine;

/// <summary>What is known about a component class: the callbacks it really has. Found out once per class.</summary>
internal sealed class ComponentClass
{
    private static readonly ConcurrentDictionary<Type, ComponentClass> Known = new();

    private static readonly (Callbacks Callback, string Method)[] Methods =
    [
        (Callbacks.Create, nameof(Component.OnCreate)),
        (Callbacks.Enable, nameof(Component.OnEnable)),
        (Callbacks.Start, nameof(Component.OnStart)),
        (Callbacks.Update, nameof(Component.OnUpdate)),
        (Callbacks.Animate, nameof(Component.Animate)),
        (Callbacks.LateUpdate, nameof(Component.OnLateUpdate)),
        (Callbacks.Simulate, nameof(Component.Simulate)),
        (Callbacks.Disable, nameof(Component.OnDisable)),
        (Callbacks.Destroy, nameof(Component.OnDestroy)),
    ];

    private readonly Callbacks callbacks;

    private ComponentClass(Type type)
    {
        foreach (var (callback, method) in Methods)
        {
            if (IsOverridden(type, method))
                callbacks |= callback;
        }
    }

    public Callbacks EachFrame => callbacks & Callbacks.EachFrame;

    public static ComponentClass Of(Component component) => component.Class ??= Of(component.GetType());

    public static ComponentClass Of(Type type) => Known.GetOrAdd(type, static x => new ComponentClass(x));

    public bool Has(Callbacks callback) => (callbacks & callback) != 0;

    private static bool IsOverridden(Type type, string method)
    {
        for (var level = type; level != typeof(Component) && level != null; level = level.BaseType)
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            if (level.GetMethod(method, own, []) is { IsVirtual: true } found && found.GetBaseDefinition().DeclaringType == typeof(Component))
                return true;
        }

        return false;
    }
}
