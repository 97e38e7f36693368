using System.Text.RegularExpressions;

namespace OrvikClient.Platform;

/// <summary>Looks for unwanted words and ways of writing; upper and lower case are the same.</summary>
public sealed partial class BadWordsFilter(IEnumerable<string> words)
{
    private const int MostCapitals = 12;

    private readonly string[] words = [.. words.Select(x => x.Trim()).Where(x => x.Length > 0 && x[0] != '#').Distinct(StringComparer.OrdinalIgnoreCase)];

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

    [GeneratedRegex(@"[\w-]+\.(com|net|org|info|biz|ru|de|fr|io|me|tv|su)\b", RegexOptions.IgnoreCase)]
    private static partial Regex Domain { get; }

    [GeneratedRegex(@"[!?.,;:*#]{4,}")]
    private static partial Regex ManyMarks { get; }

    private IEnumerable<string> FindAll(string text, Checks checks)
    {
        var found = checks.HasFlag(Checks.Words) ? words.Where(x => text.Contains(x, StringComparison.OrdinalIgnoreCase)) : [];
        if (checks.HasFlag(Checks.Domains))
            found = found.Concat(Domain.Matches(text).Select(x => x.Value));
        if (checks.HasFlag(Checks.Punctuation))
            found = found.Concat(ManyMarks.Matches(text).Select(x => x.Value));
        if (checks.HasFlag(Checks.Capitals) && text.Count(char.IsUpper) > MostCapitals)
            found = found.Append(text);
        return found;
    }
}
