using System.Text.RegularExpressions;
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A key and its translations.</summary>
public class LocEntry : Record
{
    public string key { get; set; } = "";

    public TranslationData? data { get; set; }

    /// <summary>
    /// The text with its placeholders filled in one after the other, or nothing when the language has none. Words follow a number by their forms:
    /// <c>$(Amount) $(Amount|chest|chests)</c>.
    /// </summary>
    public string? Get(LocLanguage language, params TagReplacement[]? tags)
    {
        string? text = data?.text.ElementAtOrDefault((int)language);
        if (string.IsNullOrEmpty(text))
            return null;
        foreach (var tag in tags ?? [])
        {
            if (tag.Tag.Length == 0)
                continue;
            text = text.Replace(tag.Tag, tag.Value, StringComparison.InvariantCultureIgnoreCase);
            if (tag.Number is { } number && text.Contains('|'))
                text = ChooseForms(text, tag.Tag, language.FormFor(number));
        }

        return text;
    }

    protected override void Fields(FieldStream f)
    {
        key = f.Text(key);
        data = f.Record(data);
    }

    private static string ChooseForms(string text, string tag, int form)
    {
        string placeholder = Regex.Escape(tag.TrimEnd(')'));
        return Regex.Replace(text, $@"{placeholder}\|([^)]*)\)", found =>
        {
            string[] forms = found.Groups[1].Value.Split('|');
            return forms[Math.Min(form, forms.Length - 1)];
        }, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
    }
}
