using System.Text.RegularExpressions;

namespace OrvikClient.Platform;

/// <summary>Looks for unwanted words and ways of writing; upper and lower case are the same.</summary>
/// <param name="lines">A word each. One behind a plus is a name in which an unwanted word stands by chance.</param>
public sealed partial class BadWordsFilter(IEnumerable<string> lines)
{
    private const int MostCapitals = 12;
    private const char NameMark = '+';

    private readonly ILookup<bool, string> words = lines.Select(x => x.Trim()).Where(x => x.Length > 0 && x[0] != '#')
        .Distinct(StringComparer.OrdinalIgnoreCase).ToLookup(x => x[0] == NameMark, x => x.TrimStart(NameMark));

    [Flags]
    public enum Checks
    {
        Words = 1,
        Domains = 2,
        Capitals = 4,
        Punctuation = 8,
        All = Words | Domains | Capitals | Punctuation,
    }

    /// <summary>None when the text is fine.</summary>
    public string? FindFirst(string text, Checks checks) => FindAll(text, checks).FirstOrDefault();

    public string ReplaceAll(string text, Checks checks)
    {
        foreach (string found in FindAll(text, checks).ToArray())
            text = text.Replace(found, new string('*', found.Length), StringComparison.OrdinalIgnoreCase);
        return text;
    }

    [GeneratedRegex(@"[\w-]+\.(com|net|org|info|biz|ru|de|fr|io|me|tv|su)\b", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Domain { get; }

    [GeneratedRegex(@"[!?.,;:*#]{4,}")]
    private static partial Regex ManyMarks { get; }

    private IEnumerable<string> FindAll(string text, Checks checks)
    {
        string rest = words[true].Aggregate(text, (x, name) => x.Replace(name, " ", StringComparison.OrdinalIgnoreCase));
        var found = checks.HasFlag(Checks.Words) ? words[false].Where(x => rest.Contains(x, StringComparison.OrdinalIgnoreCase)) : [];
        if (checks.HasFlag(Checks.Domains))
            found = found.Concat(Domain.Matches(text).Select(x => x.Value));
        if (checks.HasFlag(Checks.Punctuation))
            found = found.Concat(ManyMarks.Matches(text).Select(x => x.Value));
        if (checks.HasFlag(Checks.Capitals) && text.Count(char.IsUpper) > MostCapitals)
            found = found.Append(text);
        return found;
    }
}
