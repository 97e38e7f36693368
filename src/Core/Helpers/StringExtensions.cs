using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace LibCore;

/// <summary>Parses, cuts and replaces texts, most of which may be missing.</summary>
public static class StringExtensions
{
    private const string Ellipsis = "...";

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? s) => string.IsNullOrEmpty(s);

    public static int ToInt(this string? s) =>
        TryParse(s, out int value) ? value : throw new ArgumentException($"Cannot convert string value '{s}' to int");

    public static int ToInt(this string? s, int defaultValue) => TryParse(s, out int value) ? value : defaultValue;

    public static long ToLong(this string? s) =>
        TryParse(s, out long value) ? value : throw new ArgumentException($"Cannot convert string value '{s}' to long");

    public static long ToLong(this string? s, long defaultValue) => TryParse(s, out long value) ? value : defaultValue;

    public static string Take(this string? s, int maxLength)
    {
        if (s.IsNullOrEmpty())
            return "";
        return s.Length > maxLength ? s[..maxLength] : s;
    }

    /// <summary>Cuts a longer text and ends it with dots; the result is never longer than asked.</summary>
    public static string ClampWithEllepsis(this string? s, int maxLength) =>
        s?.Length > maxLength && maxLength > Ellipsis.Length ? s[..(maxLength - Ellipsis.Length)] + Ellipsis : s.Take(maxLength);

    /// <summary>
    /// Replaces every occurrence and takes missing texts. Call it by the name of this class: on a text, the platform's method of
    /// the same name wins, and that one throws when there is nothing to look for.
    /// </summary>
    [return: NotNullIfNotNull(nameof(str))]
    public static string? Replace(string? str, string? oldValue, string? newValue, StringComparison comparison)
    {
        if (str.IsNullOrEmpty() || oldValue.IsNullOrEmpty())
            return str;
        return str.Replace(
            oldValue, newValue, comparison == StringComparison.CurrentCulture ? StringComparison.Ordinal : comparison);
    }

    private static bool TryParse<T>(string? s, out T? value)
        where T : System.Numerics.INumberBase<T> =>
        T.TryParse(s, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
}
