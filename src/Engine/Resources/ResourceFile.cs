namespace SceneEngine;

/// <summary>What a <see cref="ResourceReader"/> gets: one file of the catalogue, and the catalogue for what it refers to.</summary>
public sealed class ResourceFile(string name, string path, Resources resources)
{
    public string Name { get; } = name;

    public Resources Resources { get; } = resources;

    public byte[] Bytes => File.ReadAllBytes(path);

    public string Text => File.ReadAllText(path);
}
