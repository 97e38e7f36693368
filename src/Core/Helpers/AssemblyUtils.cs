using System.Reflection;
using LibCore.Serialization;

namespace LibCore;

/// <summary>Finds types in the modules of the running program.</summary>
public static class AssemblyUtils
{
    /// <summary>Accepts the system's own modules.</summary>
    public static Func<Assembly, bool> OwnAssemblies { get; } = x => x.IsDefined(typeof(OwnAssemblyAttribute));

    /// <summary>Every type of the accepted modules, also of those that the program references but hasn't touched yet.</summary>
    public static IEnumerable<Type> GetAllTypes(Func<Type, bool>? typeFilter = null, Func<Assembly, bool>? assemblyFilter = null)
    {
        if (Assembly.GetEntryAssembly() is { } entry)
            LoadReferences(entry, []);
        return AppDomain.CurrentDomain.GetAssemblies()
            .Where(x => assemblyFilter?.Invoke(x) ?? true)
            .SelectMany(x => x.GetTypes())
            .Where(x => typeFilter?.Invoke(x) ?? true);
    }

    /// <summary>The concrete classes that derive from T, T itself included.</summary>
    public static IEnumerable<Type> GetDerivedClasses<T>(bool publicOnly, Func<Assembly, bool>? assemblyFilter = null) =>
        GetAllTypes(
            x => x is { IsClass: true, IsAbstract: false } && typeof(T).IsAssignableFrom(x) && (x.IsVisible || !publicOnly),
            assemblyFilter);

    // Whatever doesn't lie beside the program belongs to the platform and holds nothing of ours.
    private static void LoadReferences(Assembly assembly, HashSet<string> seen)
    {
        foreach (var name in assembly.GetReferencedAssemblies())
        {
            if (seen.Add(name.FullName) && File.Exists(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")))
                LoadReferences(Assembly.Load(name), seen);
        }
    }
}
