using System.Globalization;

namespace LibCore;

/// <summary>Lists, counts and checks the values of an enumeration.</summary>
public static class Enums
{
    /// <summary>Every declared member's value in ascending order; a value with two names comes twice.</summary>
    public static T[] Values<T>()
        where T : struct, Enum => Enum.GetValues<T>();

    public static int Count<T>()
        where T : struct, Enum => Members<T>.Count;

    /// <summary>True for declared values only; a combination of flags needs a name of its own.</summary>
    public static bool IsDefined<T>(T value)
        where T : struct, Enum => Members<T>.Numbers.ContainsKey(value);

    /// <summary>Reads a name, several names with commas between them, or a number, declared or not.</summary>
    public static T ToEnum<T>(string? str, bool ignoreCase = false)
        where T : struct, Enum => (T)ToEnum(typeof(T), str, ignoreCase);

    /// <inheritdoc cref="ToEnum{T}(string?, bool)"/>
    public static object ToEnum(Type t, string? str, bool ignoreCase = false)
    {
        if (!t.IsEnum)
            throw new ArgumentException($"T must be an enumerated type but found '{t.Name}'");
        return Enum.TryParse(t, str, ignoreCase, out object? result)
            ? result
            : throw new InvalidOperationException($"Unknown enum ({t.Name}) value: '{str}'");
    }

    /// <summary>Accepts declared values only.</summary>
    public static T ToEnum<T>(int value)
        where T : struct, Enum => TryToEnum<T>(value, out var result)
            ? result
            : throw new InvalidOperationException($"Unknown enum ({typeof(T).Name}) id: '{value}'");

    /// <inheritdoc cref="ToEnum{T}(int)"/>
    public static object ToEnum(Type t, int value) => Enum.ToObject(t, value) is var result && Enum.IsDefined(t, result)
        ? result
        : throw new InvalidOperationException($"Unknown enum ({t.Name}) id: '{value}'");

    /// <summary>The value of another enumeration with the same number.</summary>
    public static T ToEnum<T, TOther>(TOther otherValue)
        where T : struct, Enum
        where TOther : struct, Enum => ToEnum<T>(Convert.ToInt32(otherValue, CultureInfo.InvariantCulture));

    public static bool TryToEnum<T>(int value, out T result)
        where T : struct, Enum => Members<T>.ByNumber.TryGetValue(value, out result);

    /// <summary>The number of a declared value.</summary>
    internal static int ToNumber<T>(T value)
        where T : struct, Enum => Members<T>.Numbers[value];

    private static class Members<T>
        where T : struct, Enum
    {
        public static readonly int Count = Enum.GetNames<T>().Length;

        public static readonly Dictionary<T, int> Numbers =
            Values<T>().Distinct().ToDictionary(x => x, x => Convert.ToInt32(x, CultureInfo.InvariantCulture));

        public static readonly Dictionary<int, T> ByNumber = Numbers.ToDictionary(x => x.Value, x => x.Key);
    }
}
