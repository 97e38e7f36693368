using System.Globalization;
using System.Text;

namespace SceneEngine;

/// <summary>
/// Splits a line into parts as they stand on it, each of which is read in one direction. Words from right to left stand in their own order, with the numbers
/// and signs among them; signs behind them belong to the line, which is read from the left.
/// </summary>
public static class ReadingOrder
{
    private const int FirstLeftward = 0x590;

    public static List<(string Text, bool IsLeftward)> Split(string text)
    {
        var line = new List<(string Text, bool IsLeftward)>();

        // The words from right to left that are being read, and the signs behind them.
        var words = new List<(string Text, bool IsLeftward)>();
        string signs = "";
        for (int i = 0, next; i < text.Length; i = next)
        {
            next = i + StringInfo.GetNextTextElementLength(text, i);
            string letter = text[i..next];
            var rune = letter.EnumerateRunes().First();
            bool isNumber = Rune.IsNumber(rune);
            if (IsLeftward(rune) && Rune.IsLetter(rune) || isNumber && words.Count > 0)
            {
                bool isInNumber = isNumber && !words[^1].IsLeftward && signs is [var sign] && char.IsPunctuation(sign);
                Add(words, signs, !isInNumber);
                Add(words, letter, !isNumber);
                signs = "";
            }
            else if (words.Count > 0 && !Rune.IsLetter(rune))
            {
                signs += letter;
            }
            else
            {
                EndWords();
                Add(line, letter, isLeftward: false);
            }
        }

        EndWords();
        return line;

        void EndWords()
        {
            words.Reverse();
            line.AddRange(words);
            words.Clear();
            Add(line, signs, isLeftward: false);
            signs = "";
        }
    }

    /// <summary>It has letters that are read from right to left.</summary>
    internal static bool HasLeftward(string text) =>
        text.AsSpan().ContainsAnyExceptInRange('\0', (char)(FirstLeftward - 1)) && text.EnumerateRunes().Any(IsLeftward);

    /// <summary>All scripts that are written so have their places in these parts of Unicode.</summary>
    private static bool IsLeftward(Rune letter) => letter.Value
        is >= FirstLeftward and < 0x900 or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFEFF or >= 0x10800 and < 0x11000 or >= 0x1E800 and < 0x1F000;

    private static void Add(List<(string Text, bool IsLeftward)> parts, string piece, bool isLeftward)
    {
        if (piece.Length == 0)
            return;
        if (parts.Count > 0 && parts[^1].IsLeftward == isLeftward)
            parts[^1] = (parts[^1].Text + piece, isLeftward);
        else
            parts.Add((piece, isLeftward));
    }
}
