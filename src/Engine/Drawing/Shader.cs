namespace SceneEngine;

/// <summary>
/// A way to colour a surface: which properties its materials have, with the values they begin with. How it looks is the window's matter.
/// See <see cref="Shaders"/>.
/// </summary>
public sealed class Shader
{
    internal Shader(string name, IEnumerable<(string Name, object? Value)> properties)
    {
        Name = name;
        var all = new Dictionary<string, object?> { [Material.MainTextureName] = null, [Material.MainColorName] = Color.White };
        foreach (var (property, value) in properties)
            all[property] = value;
        Properties = all;
    }

    public string Name { get; }

    /// <summary>By name: a float, a <see cref="Color"/>, a <see cref="System.Numerics.Vector4"/>, an array of those, or a texture (null to begin with).</summary>
    public IReadOnlyDictionary<string, object?> Properties { get; }
}
