/*
 * Names a request envelope after its runtime type unless a subclass overrides GetName.
 */
namespace RuvAzor.Data;

public abstract class NetRequest : NetMessage
{
    public virtual string GetName() => GetType().Name;
}
