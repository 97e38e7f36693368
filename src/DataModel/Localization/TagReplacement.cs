namespace RuvAzor.Data;

/// <summary>What stands in a text instead of a placeholder.</summary>
public sealed class TagReplacement(string tag, string value)
{
    public string Tag { get; } = tag.ToLowerInvariant();

    public string Value { get; } = value;
}
