using System.Reflection;

namespace LibCore;

/// <summary>Remembers a property's value and brings it back.</summary>
public sealed class ValueScopeContainer<TInstance, TValue>(TInstance instance, PropertyInfo property) : IDisposable
    where TInstance : class
{
    private readonly TValue? prevValue = (TValue?)property.GetValue(instance);

    public void Pop() => property.SetValue(instance, prevValue);

    public void Dispose() => Pop();
}
