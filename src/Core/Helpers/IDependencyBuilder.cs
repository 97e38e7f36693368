namespace LibCore;

/// <summary>Takes down which class serves which type.</summary>
public interface IDependencyBuilder
{
    /// <summary>Each request gets an instance of its own.</summary>
    void Register<InstanceT, InterfaceT>()
        where InstanceT : InterfaceT;

    /// <summary>All requests share one instance.</summary>
    void RegisterSingleInstance<InstanceT, InterfaceT>()
        where InstanceT : InterfaceT;
}
