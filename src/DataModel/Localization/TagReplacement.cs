namespace RuvAzor.Data;

/// <summary>What stands in a text instead of a placeholder; words may follow its number.</summary>
public sealed class TagReplacement(string tag, string value, long? number = null)
{
    public string Tag { get; } = tag.ToLowerInvariant();

    public string Value { get; } = value;

    public long? Number { get; } = number;
}
