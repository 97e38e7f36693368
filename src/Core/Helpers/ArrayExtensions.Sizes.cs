using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace LibCore;

/// <summary>Arrays of a certain length, and numbers packed into bytes and texts.</summary>
public static partial class ArrayExtensions
{
    public static T[] Resize<T>(this T[]? oldArray, int size)
    {
        var result = new T[size];
        oldArray.AsSpan(0, Math.Min(size, oldArray?.Length ?? 0)).CopyTo(result);
        return result;
    }

    /// <summary>Grows a missing or shorter array; never shrinks one.</summary>
    public static void ExtendArray<T>([NotNull] ref T[]? items, int atLeastCount)
    {
        if (items == null || items.Length < atLeastCount)
            items = items.Resize(atLeastCount);
    }

    public static void FixSize<T>([NotNull] ref T[]? items, int maxCount) => items = items.FixSize(maxCount);

    /// <summary>An array of exactly this length: the same one when it fits.</summary>
    public static T[] FixSize<T>(this T[]? items, int maxCount) => items?.Length == maxCount ? items : items.Resize(maxCount);

    public static T[] Populate<T>(this T[] arr, T value)
    {
        Array.Fill(arr, value);
        return arr;
    }

    /// <summary>The most significant byte of each number comes first.</summary>
    public static byte[] ToByteArray(this int[]? source)
    {
        var bytes = new byte[(source?.Length ?? 0) * sizeof(int)];
        for (int i = 0; i < source?.Length; i++)
            BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(i * sizeof(int)), source[i]);
        return bytes;
    }

    /// <inheritdoc cref="ToByteArray(int[])"/>
    public static byte[] ToByteArray(this short[]? source)
    {
        var bytes = new byte[(source?.Length ?? 0) * sizeof(short)];
        for (int i = 0; i < source?.Length; i++)
            BinaryPrimitives.WriteInt16BigEndian(bytes.AsSpan(i * sizeof(short)), source[i]);
        return bytes;
    }

    /// <summary>Undoes <see cref="ToByteArray(int[])"/>; bytes left over are ignored.</summary>
    public static int[] ToIntArray(this byte[]? source)
    {
        var numbers = new int[(source?.Length ?? 0) / sizeof(int)];
        for (int i = 0; i < numbers.Length; i++)
            numbers[i] = BinaryPrimitives.ReadInt32BigEndian(source.AsSpan(i * sizeof(int)));
        return numbers;
    }

    /// <summary>Undoes <see cref="ToByteArray(short[])"/>; a byte left over is ignored.</summary>
    public static short[] ToShortArray(this byte[]? source)
    {
        var numbers = new short[(source?.Length ?? 0) / sizeof(short)];
        for (int i = 0; i < numbers.Length; i++)
            numbers[i] = BinaryPrimitives.ReadInt16BigEndian(source.AsSpan(i * sizeof(short)));
        return numbers;
    }

    /// <summary>The numbers of a text; none when any part of it is no number.</summary>
    public static int[] SplitIntArray(this string? sNumbers, char separator) => SplitNumbers<int>(sNumbers, separator);

    /// <inheritdoc cref="SplitIntArray"/>
    public static long[] SplitLongArray(this string? sNumbers, char separator) => SplitNumbers<long>(sNumbers, separator);

    private static T[] SplitNumbers<T>(string? text, char separator)
        where T : INumberBase<T>
    {
        var numbers = new List<T>();
        foreach (string part in (text ?? "").Split(separator, StringSplitOptions.RemoveEmptyEntries))
        {
            if (!T.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
                return [];
            numbers.Add(number);
        }

        return [.. numbers];
    }
}
