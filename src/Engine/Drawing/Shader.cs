namespace SceneEngine;

/// <summary>
/// A way to colour a surface, known by name: which properties its materials have, with the values they begin with. How it looks is the
/// window's matter.
/// </summary>
public sealed class Shader
{
    private static readonly Dictionary<string, Shader> Known = new(StringComparer.Ordinal);

    private Shader(string name, Dictionary<string, object?> properties)
    {
        Name = name;
        Properties = properties;
    }

    public string Name { get; }

    /// <summary>By name: a float, a <see cref="Color"/>, a <see cref="System.Numerics.Vector4"/>, an array of those, or a texture (null to begin with).</summary>
    public IReadOnlyDictionary<string, object?> Properties { get; }

    /// <summary>The shader of a name; a name nobody defined gives one with a texture and a colour.</summary>
    public static Shader Find(string name)
    {
        lock (Known)
        {
            return Known.TryGetValue(name, out var shader)
                ? shader
                : Known[name] = new Shader(name, new() { [Material.MainTextureName] = null, [Material.MainColorName] = Color.White });
        }
    }

    /// <summary>Makes a shader known; main texture and main colour are always there.</summary>
    public static Shader Define(string name, params (string Name, object? Value)[] properties)
    {
        var all = new Dictionary<string, object?> { [Material.MainTextureName] = null, [Material.MainColorName] = Color.White };
        foreach (var (property, value) in properties)
            all[property] = value;
        lock (Known)
            return Known[name] = new Shader(name, all);
    }
}
