using System.Runtime.CompilerServices;

namespace LibCore;

/// <summary>Treats the value of an enumeration of 32-bit integers as a set of flags.</summary>
public static class EnumExtensions
{
    /// <summary>True when every flag of <paramref name="value"/> is set.</summary>
    public static bool Has<T>(this T type, T value)
        where T : struct, Enum => Flags<T>.Are32Bit && (ToInt(type) & ToInt(value)) == ToInt(value);

    public static bool Is<T>(this T type, T value)
        where T : struct, Enum => Flags<T>.Are32Bit && ToInt(type) == ToInt(value);

    public static T With<T>(this T type, T value)
        where T : struct, Enum => Flags<T>.Are32Bit
            ? ToEnum<T>(ToInt(type) | ToInt(value))
            : throw new ArgumentException($"Could not append value from enumerated type '{typeof(T).Name}'.");

    public static T Remove<T>(this T type, T value)
        where T : struct, Enum => Flags<T>.Are32Bit
            ? ToEnum<T>(ToInt(type) & ~ToInt(value))
            : throw new ArgumentException($"Could not remove value from enumerated type '{typeof(T).Name}'.");

    public static T Modify<T>(this T type, bool addOrRemove, T value)
        where T : struct, Enum => addOrRemove ? type.With(value) : type.Remove(value);

    private static int ToInt<T>(T value)
        where T : struct, Enum => Unsafe.BitCast<T, int>(value);

    private static T ToEnum<T>(int value)
        where T : struct, Enum => Unsafe.BitCast<int, T>(value);

    private static class Flags<T>
        where T : struct, Enum
    {
        public static readonly bool Are32Bit = Enum.GetUnderlyingType(typeof(T)) == typeof(int);
    }
}
