/*
 * Maps service types to classes and builds those by reflection. GetInstance looks up the entry,
 * CreateInstance picks a constructor and comes back to GetInstance for each argument, and marked
 * fields are filled the same way. The public methods take the lock and start an empty stack of
 * classes being made; the private overloads pass that stack down to find cycles.
 */
using System.Reflection;

namespace OrvikClient.Logic;

/// <summary>
/// Makes objects by the type they serve. A constructor gets its arguments from here, the one with the most that are known; so do fields that
/// are marked with a <see cref="DependencyAttribute"/>.
/// </summary>
public sealed class ServiceContainer : IServiceContainer
{
    private readonly Dictionary<Type, DependencyInfo> types = [];
    /// <summary>
    /// Reentrant, so a constructor that asks this container again on the same thread isn't blocked.
    /// </summary>
    private readonly Lock locker = new();

    /// <inheritdoc/>
    public void Register<InterfaceT, InstanceT>()
        where InstanceT : InterfaceT => Register(typeof(InterfaceT), new DependencyInfo(typeof(InstanceT), IsSingleton: false));

    /// <inheritdoc/>
    public void RegisterSingleInstance<InterfaceT, InstanceT>()
        where InstanceT : InterfaceT => Register(typeof(InterfaceT), new DependencyInfo(typeof(InstanceT), IsSingleton: true));

    /// <inheritdoc/>
    public T GetInstance<T>() => (T)GetInstance(typeof(T));

    /// <inheritdoc/>
    public object GetInstance(Type serviceType)
    {
        lock (locker)
            return GetInstance(serviceType, []);
    }

    /// <summary>Fills the marked fields that the object's own class declares.</summary>
    public void ResolveDependencyFields(object obj)
    {
        // The object isn't put on the stack: it exists already, so a dependency that asks for its
        // class isn't a cycle for that alone.
        lock (locker)
            ResolveDependencyFields(obj, []);
    }

    private void Register(Type serviceType, DependencyInfo info)
    {
        // Replaces the whole entry, and with it a shared instance already made; the next request
        // makes a new one.
        lock (locker)
            types[serviceType] = info;
    }

    /// <param name="serviceType">What is wanted.</param>
    /// <param name="beingMade">The classes that wait for it.</param>
    private object GetInstance(Type serviceType, Stack<Type> beingMade)
    {
        // Looked up by the exact type: a class registered only under its interface isn't found by
        // the class itself.
        var info = types.GetValueOrDefault(serviceType)
            ?? throw new InvalidOperationException($"Dependency injection for type {serviceType.FullName} is not found!");
        if (info.SingleInstance != null)
            return info.SingleInstance;
        try
        {
            object made = CreateInstance(info.InstanceType, beingMade);
            // Stored only when constructor and fields are done, so a failed attempt leaves nothing
            // behind and the next request tries again.
            if (info.IsSingleton)
                info.SingleInstance = made;
            return made;
        }
        catch (Exception ex)
        {
            // Named twice: once by who makes it, once by who wants it.
            string what = $"Error creating service {info.InstanceType.FullName} for {serviceType.FullName}: ";
            // Each level of nesting wraps once more, so the message leads from the type first
            // asked for down to the cause.
            throw new InvalidOperationException(what + what + ex.Message, ex);
        }
    }

    private object CreateInstance(Type instanceType, Stack<Type> beingMade)
    {
        // Compares classes, not service types. If A's constructor wants B and a marked field of B
        // wants A, the stack holds A and B when A comes up again, and this throws instead of
        // recursing without end.
        if (beingMade.Contains(instanceType))
            throw new InvalidOperationException($"Circular dependency found for type {instanceType.FullName}");
        // Only public constructors count. With three, one and no parameters, and one of the three
        // unregistered, the second is taken if its parameter is registered, else the last, which
        // needs nothing.
        var constructor = instanceType.GetConstructors()
            .OrderByDescending(x => x.GetParameters().Length)
            .FirstOrDefault(x => x.GetParameters().All(y => types.ContainsKey(y.ParameterType)))
            ?? throw new InvalidOperationException($"No appropriate constructor found for {instanceType.FullName}");
        beingMade.Push(instanceType);
        object[] arguments = [.. constructor.GetParameters().Select(x => GetInstance(x.ParameterType, beingMade))];
        // Without this flag a constructor's exception would arrive inside a
        // TargetInvocationException, and the message built in GetInstance would lose the real
        // cause.
        object made = constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
        // Comes after the constructor, which therefore can't use these fields yet, and before the
        // pop, so that cycles through fields are found too.
        ResolveDependencyFields(made, beingMade);
        beingMade.Pop();
        return made;
    }

    private void ResolveDependencyFields(object obj, Stack<Type> beingMade)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var field in obj.GetType().GetFields(own).Where(x => x.IsDefined(typeof(DependencyAttribute))))
        {
            if (field.IsInitOnly)
                throw new InvalidOperationException($"Dependency field {obj.GetType().FullName}.{field.Name} must be not readonly!");
            // Fields are set one by one; when a later one fails, the earlier ones stay set.
            field.SetValue(obj, GetInstance(field.FieldType, beingMade));
        }
    }

    private sealed record DependencyInfo(Type InstanceType, bool IsSingleton)
    {
        /// <summary>
        /// Belongs to the registration, not the class: one class registered as single under two
        /// interfaces is made twice.
        /// </summary>
        public object? SingleInstance { get; set; }
    }
}
