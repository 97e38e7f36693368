namespace LibCore.Utils;

/// <summary>Whether a word, such as a nickname, has a permitted length and permitted characters only.</summary>
public static class CharCheck
{
    private const string exceptionSymbols = "!@#$%^&* _";

    // Printable ASCII, accented Latin letters, Cyrillic.
    private static readonly Range[] validRanges = [new(32, 126), new(192, 591), new(1024, 1279)];

    public static bool CheckWordCharacters(string? word) =>
        !word.IsNullOrEmpty() && !char.IsNumber(word[0]) && word.All(x => !IsExceptionChar(x) && IsValid(x));

    public static bool CheckWordLength(string word, int minLength, int maxLength) =>
        minLength <= word.Length && word.Length <= maxLength;

    public static bool IsExceptionChar(char ch) => exceptionSymbols.Contains(ch);

    private static bool IsValid(char ch)
    {
        // The signs for "times" and "divided by" stand among the letters.
        if (ch is '\u00D7' or '\u00F7')
            return false;
        return validRanges.Any(x => x.IsInRange(ch));
    }
}
