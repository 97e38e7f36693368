using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A key and its translations.</summary>
public class LocEntry : Record
{
    public string key { get; set; } = "";

    public TranslationData? data { get; set; }

    /// <summary>The text with its placeholders filled in one after the other, or nothing when the language has none.</summary>
    public string? Get(LocLanguage language, params TagReplacement[]? tags)
    {
        string? text = data?.text.ElementAtOrDefault((int)language);
        if (string.IsNullOrEmpty(text))
            return null;
        foreach (var tag in tags ?? [])
        {
            if (tag.Tag.Length > 0)
                text = text.Replace(tag.Tag, tag.Value, StringComparison.InvariantCultureIgnoreCase);
        }

        return text;
    }

    protected override void Fields(FieldStream f)
    {
        key = f.Text(key);
        data = f.Record(data);
    }
}
