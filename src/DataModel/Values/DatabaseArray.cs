using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace RuvAzor.Data;

/// <summary>Maps the values of an enumeration marked with <see cref="DatabaseArrayAttribute"/> to places in its arrays.</summary>
public static class DatabaseArray<T>
    where T : struct, Enum
{
    private static readonly DatabaseArrayAttribute? Mark = typeof(T).GetCustomAttribute<DatabaseArrayAttribute>();

    public static int MaxCount =>
        Mark?.MaxCount ?? throw new ArgumentException($"[DatabaseArray] required for type {typeof(T).FullName}");

    public static int ToArrayIndex(T value)
    {
        int index = Convert.ToInt32(value, System.Globalization.CultureInfo.InvariantCulture) - 1;
        return index >= 0 && index < MaxCount
            ? index
            : throw new ArgumentException(
                $"DatabaseArray {typeof(T).FullName} index '{value}' ({index}) out of range [0, {MaxCount - 1}]");
    }

    public static T FromArrayIndex(int i)
    {
        _ = MaxCount;
        return Enums.ToEnum<T>(i + 1);
    }

    /// <summary>Gives the array its fixed length: what is there stays, what is missing is zero.</summary>
    public static void FixSize<TItem>([NotNull] ref TItem[]? array) => Array.Resize(ref array, MaxCount);

    public static TItem[] FixSize<TItem>(TItem[]? array)
    {
        FixSize(ref array);
        return array;
    }
}
