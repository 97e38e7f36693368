namespace LibCore.Utils;

/// <summary>Packs four 16-bit numbers into one of 64 bits.</summary>
public static class ConvertUtils
{
    /// <summary>
    /// Adds the parts with their signs, so this undoes <see cref="ToShortArray"/> only when the lower three are not negative.
    /// </summary>
    public static long ToLong(short s0, short s1, short s2, short s3) =>
        unchecked(((long)s0 << 48) + ((long)s1 << 32) + ((long)s2 << 16) + s3);

    public static long ToLong(int s0, int s1, int s2, int s3) => ToLong((long)s0, s1, s2, s3);

    public static long ToLong(long s0, long s1, long s2, long s3) =>
        unchecked(ToLong((short)s0, (short)s1, (short)s2, (short)s3));

    public static short[] ToShortArray(long src) =>
        unchecked([(short)(src >> 48), (short)(src >> 32), (short)(src >> 16), (short)src]);
}
