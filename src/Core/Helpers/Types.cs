using System.Collections.Concurrent;
using LibCore.Serialization;

namespace LibCore;

/// <summary>
/// The record classes that a document may name, by full name. Only the system's own records and what is registered here can be found;
/// a text never reaches the platform's type lookup.
/// </summary>
public static class Types
{
    private static readonly Lazy<ConcurrentDictionary<string, Type>> Known = new(() =>
    {
        var known = new ConcurrentDictionary<string, Type>(StringComparer.OrdinalIgnoreCase);
        foreach (var type in AssemblyUtils.GetDerivedClasses<IFastSerializable>(publicOnly: true, AssemblyUtils.OwnAssemblies))
            known.TryAdd(type.FullName!, type);
        return known;
    });

    /// <summary>The first class of a name stays.</summary>
    public static void RegisterType(Type t) => Known.Value.TryAdd(t.FullName!, t);

    public static Type? GetType(string? typeName) =>
        string.IsNullOrEmpty(typeName) ? null : Known.Value.GetValueOrDefault(typeName);

    public static Type GetExistingType(string? typeName) =>
        GetType(typeName) ?? throw new TypeLoadException($"Cannot find type '{typeName}'");
}
