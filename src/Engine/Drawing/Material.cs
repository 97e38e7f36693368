using System.Numerics;

namespace SceneEngine;

/// <summary>A shader with its values: plain data that whoever draws reads. Several renderers can share one and then change together.</summary>
public sealed class Material : IAsset
{
    public const string MainTextureName = "_MainTex";
    public const string MainColorName = "_Color";

    private Dictionary<string, object?> values;
    private Shader shader;
    private readonly Dictionary<string, Vector4> placements = new(StringComparer.Ordinal);

    public Material(string shader)
        : this(Shaders.Find(shader))
    {
    }

    public Material(Shader shader)
    {
        this.shader = shader;
        Name = shader.Name;
        values = new(shader.Properties, StringComparer.Ordinal);
    }

    private Material(Material original)
    {
        shader = original.Shader;
        Name = original.Name;
        values = new(original.values, StringComparer.Ordinal);
        placements = new(original.placements, StringComparer.Ordinal);
    }

    public string Name { get; set; }

    /// <summary>Another one takes over the values of the properties that both have.</summary>
    public Shader Shader
    {
        get => shader;
        set
        {
            shader = value;
            values = value.Properties.ToDictionary(x => x.Key, x => values.GetValueOrDefault(x.Key, x.Value), StringComparer.Ordinal);
            Version++;
        }
    }

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    public Color Color
    {
        get => GetColor(MainColorName);
        set => Set(MainColorName, value);
    }

    public Texture? MainTexture
    {
        get => GetTexture(MainTextureName);
        set => Set(MainTextureName, value);
    }

    public Material Copy() => new(this);

    public bool Has(string property) => values.ContainsKey(property);

    public float GetFloat(string property) => Get<float>(property);

    public Color GetColor(string property) => Get<Color>(property);

    public Texture? GetTexture(string property) => Get<Texture>(property);

    public void Set(string property, float value)
    {
        // A box only for a value that is new: looks are faded every frame.
        if (values.TryGetValue(property, out object? old) && old is float known && known == value)
            return;
        Store(property, value);
    }

    public void Set(string property, Color value)
    {
        if (values.TryGetValue(property, out object? old) && old is Color known && known == value)
            return;
        Store(property, value);
    }

    public void Set(string property, Vector4 value) => Store(property, value);

    public void Set(string property, Texture? value) => Store(property, value);

    /// <summary>How often a texture repeats over the surface (x, y) and how far it is moved (z, w).</summary>
    public Vector4 GetPlacement(string texture) => placements.GetValueOrDefault(texture, new Vector4(1, 1, 0, 0));

    public void SetPlacement(string texture, Vector2 scale, Vector2 offset)
    {
        placements[texture] = new Vector4(scale, offset.X, offset.Y);
        Version++;
    }

    private T? Get<T>(string property) => values.TryGetValue(property, out object? value) && value is T wanted ? wanted : default;

    private void Store(string property, object? value)
    {
        values[property] = value;
        Version++;
    }
}
