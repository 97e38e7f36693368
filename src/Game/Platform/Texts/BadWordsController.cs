using System.Globalization;
using System.Text;
using OrvikClient.Helpers;

namespace OrvikClient.Platform;

/// <summary>Finds words that nobody should have to read in names.</summary>
public sealed class BadWordsController : Singleton<BadWordsController>
{
    /// <summary>Letters and signs by their kind, of which nothing is seen.</summary>
    private const string BlankLetters = "\u034f\u115f\u1160\u2800\u3164\uffa0";

    private BadWordsFilter filter = new([]);

    public enum BadWordsFilteringModes
    {
        DISABLED = 0,
        ALL = 1,
        BAD_WORDS_ONLY = 2,
        SEMANTICS_ONLY = 3,
    }

    /// <summary>The lists of words that count; all of them when none is named.</summary>
    public string[] Sources { get; set; } = [];

    /// <summary>Something is seen of it. Signs that only change the letter before them are nothing without one.</summary>
    public static bool IsSeen(string text) =>
        WithoutBlanks(text).EnumerateRunes().Any(static x => Rune.GetUnicodeCategory(x) is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.Format));

    /// <summary>Also finds words whose letters stand apart.</summary>
    public bool IsTextValid(string text, BadWordsFilteringModes mode, out string firstBadWord)
    {
        var checks = CalculateMask(mode);
        firstBadWord = filter.FindFirst(text, checks) ?? filter.FindFirst(WithoutBlanks(text), checks) ?? "";
        return firstBadWord.Length == 0;
    }

    /// <summary>Unwanted words become stars, and blanks vanish.</summary>
    public string ReplaceAll(string text, BadWordsFilteringModes mode, out bool wereBadWordsFiltered)
    {
        wereBadWordsFiltered = false;
        if (mode == BadWordsFilteringModes.DISABLED)
            return text;
        string replaced = filter.ReplaceAll(WithoutBlanks(text), CalculateMask(mode));
        wereBadWordsFiltered = replaced != text;
        return replaced;
    }

    public static BadWordsFilter.Checks CalculateMask(BadWordsFilteringModes mode) => mode switch
    {
        BadWordsFilteringModes.BAD_WORDS_ONLY => BadWordsFilter.Checks.Words | BadWordsFilter.Checks.Domains,
        BadWordsFilteringModes.SEMANTICS_ONLY => BadWordsFilter.Checks.Capitals | BadWordsFilter.Checks.Punctuation,
        _ => BadWordsFilter.Checks.All,
    };

    protected override void OnCreate()
    {
        base.OnCreate();
        string[] lists = Sources.Length > 0 ? [.. Sources.Select(x => $"BadWords/{x}")] : [.. Engine.Resources.NamesIn("BadWords")];
        filter = new BadWordsFilter(lists.Select(x => Engine.Resources.Load<string>(x) ?? "").SelectMany(x => x.Split('\n')));
    }

    private static string WithoutBlanks(string text) => string.Concat(text.Where(x =>
        !char.IsWhiteSpace(x) && !char.IsControl(x) && char.GetUnicodeCategory(x) != UnicodeCategory.Format && !BlankLetters.Contains(x)));
}
