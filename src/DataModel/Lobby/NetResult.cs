/*
 * Names a result envelope after its runtime type unless a subclass overrides GetName.
 */
namespace RuvAzor.Data;

public abstract class NetResult : NetMessage
{
    public virtual string GetName() => GetType().Name;
}
