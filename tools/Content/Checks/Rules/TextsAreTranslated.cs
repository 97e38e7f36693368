using System.Text.RegularExpressions;
using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>Every text stands in every language with the same placeholders, and no key stands twice.</summary>
public sealed partial class TextsAreTranslated : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        // The game finds interface keys whatever their letter case, and refuses to load when two of them are equal.
        var seen = new HashSet<string>(StringComparer.InvariantCultureIgnoreCase);
        foreach (var text in content.Texts.All)
        {
            if (!seen.Add($"{text.Entity}\n{text.Key}"))
                yield return new Fault(text, "stands twice");
            if (Array.Exists(text.Translations, string.IsNullOrWhiteSpace))
                yield return new Fault(text, "is missing in a language");
            else if (text.Translations.Select(Placeholders).Distinct().Count() > 1)
                yield return new Fault(text, "has different placeholders in its languages");
        }
    }

    private static string Placeholders(string text) =>
        string.Join(' ', Placeholder().Matches(text).Select(x => x.Value).Distinct().Order(StringComparer.Ordinal));

    /// <summary>Words that follow a number, <c>$(Amount|one|many)</c>, are each language's own.</summary>
    [GeneratedRegex(@"\$\([^)|]*\)|\{\w+\}")]
    private static partial Regex Placeholder();
}
