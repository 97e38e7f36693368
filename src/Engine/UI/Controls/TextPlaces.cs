using System.Globalization;

namespace SceneEngine;

/// <summary>Where a caret may stand in a text: never within a sign that is written with several <c>char</c>s.</summary>
internal static class TextPlaces
{
    /// <summary>So much of a text as fits.</summary>
    public static string Cut(string text, int most) => text.Length <= most ? text : text[..Before(text, most + 1)];

    public static int Before(string text, int place)
    {
        int start = 0;
        for (int next = 0; next < place; next = After(text, next))
            start = next;
        return start;
    }

    public static int After(string text, int place) => place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    /// <summary>The beginning of the word there, or of the one before.</summary>
    public static int WordBefore(string text, int place)
    {
        while (place > 0 && !IsInWord(text, place - 1))
            place--;
        while (place > 0 && IsInWord(text, place - 1))
            place--;
        return place;
    }

    /// <summary>The end of the word there, or of the next one.</summary>
    public static int WordAfter(string text, int place)
    {
        while (place < text.Length && !IsInWord(text, place))
            place++;
        while (place < text.Length && IsInWord(text, place))
            place++;
        return place;
    }

    public static (int Start, int End) WordAt(string text, int place)
    {
        int start = place, end = place;
        while (start > 0 && IsInWord(text, start - 1))
            start--;
        while (end < text.Length && IsInWord(text, end))
            end++;
        return (start, end);
    }

    /// <summary>Only spaces and punctuation, which are single <c>char</c>s, part words.</summary>
    private static bool IsInWord(string text, int place) => !char.IsWhiteSpace(text[place]) && !char.IsPunctuation(text[place]);
}
