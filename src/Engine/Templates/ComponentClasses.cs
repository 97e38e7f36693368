using System.Reflection;

namespace SceneEngine;

/// <summary>Finds component classes by the names that templates use.</summary>
internal static class ComponentClasses
{
    private static readonly Lock Guard = new();
    private static readonly Dictionary<string, Type> ByName = new(StringComparer.Ordinal);
    private static readonly HashSet<Assembly> Searched = [];
    private static bool hasNewAssemblies = true;

    // Most elements that are asked for are no components; only another assembly can change that.
    static ComponentClasses() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) => Volatile.Write(ref hasNewAssemblies, true);

    public static IReadOnlyCollection<string> Names
    {
        get
        {
            lock (Guard)
                return [.. ByName.Keys];
        }
    }

    public static Type? Find(string name)
    {
        lock (Guard)
        {
            if (!ByName.ContainsKey(name) && Interlocked.Exchange(ref hasNewAssemblies, false))
                SearchNewAssemblies();
            return ByName.GetValueOrDefault(name);
        }
    }

    /// <summary>
    /// Finds out all that reading and copying want to know of every class. For a thread beside the game, which else would do it when it meets each
    /// of them first.
    /// </summary>
    public static void Prepare()
    {
        Find("");
        Type[] all;
        lock (Guard)
            all = [.. ByName.Values];
        foreach (var type in all)
        {
            AuthoredMembers.Of(type);
            ComponentClass.Of(type);
            ObjectCopier.Prepare(type);
        }
    }

    private static void SearchNewAssemblies()
    {
        string engine = typeof(Component).Assembly.GetName().Name!;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!Searched.Add(assembly) || !(assembly == typeof(Component).Assembly || assembly.GetReferencedAssemblies().Any(x => x.Name == engine)))
                continue;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsSubclassOf(typeof(Component)) && type is { IsAbstract: false, ContainsGenericParameters: false })
                    ByName.TryAdd(type.Name, type);
            }
        }
    }
}
