namespace OrvikClient.Data;

/// <summary>
/// Says what the text of a parameter asset is the name of. Assets name things instead of holding them, so that nothing is loaded before it
/// is needed; a test holds every name against the built content.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NamesAttribute(Type kind) : Attribute
{
    /// <summary>A resource's class; <see cref="SceneEngine.Models.ClipData"/> for a clip of the species' own model.</summary>
    public Type Kind { get; } = kind;
}
