/*
 * Keeps one container per game and forwards requests to it. Register has to run before anything is
 * resolved, or the request throws.
 */
using LibCore.Running;

namespace OrvikClient.Logic;

/// <summary>The running game's <see cref="ServiceContainer"/>.</summary>
public static class DependencyInjector
{
    private static readonly PerGame<ServiceContainer?> Current = new(() => null);

    private static ServiceContainer Container => Current.Value ?? throw new InvalidOperationException("No types are registered");

    /// <summary>Begins anew: what was registered before is forgotten.</summary>
    public static void Register(Action<IDependencyBuilder> registerTypes)
    {
        var container = new ServiceContainer();
        registerTypes(new DependencyBuilder(container));
        // Set only after registerTypes has returned: a callback that throws leaves the earlier
        // container in use, and one that resolves meanwhile is answered by it.
        Current.Value = container;
    }

    public static T Resolve<T>() => Container.GetInstance<T>();

    public static object Resolve(Type type) => Container.GetInstance(type);

    public static void ResolveDependencyFields(object obj) => Container.ResolveDependencyFields(obj);
}
