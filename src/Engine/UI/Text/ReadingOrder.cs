using System.Globalization;
using System.Text;
using HarfBuzzSharp;

namespace SceneEngine;

/// <summary>
/// Splits a text into parts as they stand on the line, each of which is read in one direction. Words from right to left stand in their own order, with the
/// numbers among them; what is neither letter nor number belongs to what is before it.
/// </summary>
public static class ReadingOrder
{
    public static List<(string Text, bool IsLeftward)> Split(string text)
    {
        var parts = new List<(string Text, bool IsLeftward)>();
        bool areLeftward = false;

        // Where the words of the present direction begin on the line.
        int start = 0;
        for (int i = 0, next; i < text.Length; i = next)
        {
            next = i + StringInfo.GetNextTextElementLength(text, i);
            string letter = text[i..next];
            var rune = letter.EnumerateRunes().First();
            if (Rune.IsLetter(rune) && IsLeftward(rune) != areLeftward)
                (areLeftward, start) = (!areLeftward, parts.Count);
            bool isLeftward = areLeftward && !Rune.IsNumber(rune);
            int latest = areLeftward ? start : parts.Count - 1;
            if (latest >= start && latest < parts.Count && parts[latest].IsLeftward == isLeftward)
                parts[latest] = (parts[latest].Text + letter, isLeftward);
            else
                parts.Insert(areLeftward ? start : parts.Count, (letter, isLeftward));
        }

        return parts;
    }

    private static bool IsLeftward(Rune letter)
    {
        Script script = UnicodeFunctions.Default.GetScript(letter.Value);
        return script.HorizontalDirection == Direction.RightToLeft;
    }
}
