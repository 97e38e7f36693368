using System.Globalization;

namespace RuvAzor.Data;

/// <summary>A placeholder as it stands in the translations, such as "$(Amount)".</summary>
public sealed class TagDescription(string tag)
{
    public string Tag { get; } = tag;

    public TagReplacement To(int value) => new(Tag, value.ToString(CultureInfo.InvariantCulture));

    public TagReplacement To(long value) => new(Tag, value.ToString(CultureInfo.InvariantCulture));

    public TagReplacement To(object? value) => new(Tag, value?.ToString() ?? "");
}
