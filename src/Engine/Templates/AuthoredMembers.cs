using System.Collections.Concurrent;
using System.Reflection;

namespace SceneEngine;

/// <summary>What templates can set of a component class: fields, properties and events, private ones too, by names that begin small.</summary>
internal sealed class AuthoredMembers
{
    private static readonly ConcurrentDictionary<Type, AuthoredMembers> Known = new();

    private readonly Dictionary<string, MemberInfo> members = new(StringComparer.Ordinal);

    private AuthoredMembers(Type type)
    {
        Element = type.GetCustomAttribute<ElementAttribute>();
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            // An event and the field behind it share a name, and a derived class's member hides its base's.
            foreach (var member in level.GetMembers(own).OrderBy(x => x is FieldInfo))
            {
                if (member is PropertyInfo { CanWrite: true } or FieldInfo or EventInfo && !member.Name.StartsWith('<'))
                    members.TryAdd(BeginSmall(member.Name), member);
            }
        }
    }

    /// <summary>How the class makes objects of its own; none when it is a part of others.</summary>
    public ElementAttribute? Element { get; }

    public IEnumerable<string> Names => members.Keys;

    public static AuthoredMembers Of(Type type) => Known.GetOrAdd(type, x => new AuthoredMembers(x));

    public MemberInfo? Find(string name) => members.GetValueOrDefault(BeginSmall(name));

    private static string BeginSmall(string name) => char.IsUpper(name[0]) ? char.ToLowerInvariant(name[0]) + name[1..] : name;
}
