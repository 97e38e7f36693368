using System.Globalization;

namespace RuvAzor.Data;

/// <summary>A placeholder as it stands in the translations, such as "$(Amount)".</summary>
public sealed class TagDescription(string tag)
{
    public string Tag { get; } = tag;

    public TagReplacement To(int value) => To((long)value);

    public TagReplacement To(long value) => To(value, value.ToString(CultureInfo.InvariantCulture));

    /// <param name="value">What words follow.</param>
    /// <param name="written">How it looks, such as in colour.</param>
    public TagReplacement To(long value, string written) => new(Tag, written, value);

    public TagReplacement To(object? value) => new(Tag, value?.ToString() ?? "");
}
