namespace SceneEngine;

/// <summary>What a <see cref="ResourceReader"/> gets: one file of the catalogue, and the catalogue for what it refers to.</summary>
public sealed class ResourceFile(string name, string path, Resources resources)
{
    public string Name { get; } = name;

    public Resources Resources { get; } = resources;

    public byte[] Bytes => File.ReadAllBytes(path);

    /// <summary>Something the file cannot do without.</summary>
    public T Load<T>(string other)
        where T : class => Resources.Load<T>(other) ?? throw new InvalidDataException($"it needs '{other}'");

    public string Text => File.ReadAllText(path);
}
