namespace OrvikClient.Logic;

/// <summary>Makes objects by the type they serve.</summary>
public interface IServiceContainer
{
    /// <summary>Each request gets an instance of its own. Takes the place of what has served the type before.</summary>
    void Register<InterfaceT, InstanceT>()
        where InstanceT : InterfaceT;

    /// <summary>All requests share one instance. Takes the place of what has served the type before.</summary>
    void RegisterSingleInstance<InterfaceT, InstanceT>()
        where InstanceT : InterfaceT;

    /// <exception cref="InvalidOperationException">Nothing serves this type, or it can't be made.</exception>
    T GetInstance<T>();

    /// <inheritdoc cref="GetInstance{T}"/>
    object GetInstance(Type serviceType);
}
