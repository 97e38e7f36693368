namespace OrvikClient.Logic;

/// <summary>Takes down in a container which class serves which type.</summary>
public sealed class DependencyBuilder(IServiceContainer container) : IDependencyBuilder
{
    /// <inheritdoc/>
    public void Register<InstanceT, InterfaceT>()
        where InstanceT : InterfaceT => container.Register<InterfaceT, InstanceT>();

    /// <inheritdoc/>
    public void RegisterSingleInstance<InstanceT, InterfaceT>()
        where InstanceT : InterfaceT => container.RegisterSingleInstance<InterfaceT, InstanceT>();
}
