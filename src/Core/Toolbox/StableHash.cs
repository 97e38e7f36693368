namespace LibCore;

/// <summary>Chance that is the same on every machine and at every visit: what it decides hangs on the numbers given and nothing else.</summary>
public static class StableHash
{
    public static uint Of(long a, long b = 0, long c = 0)
    {
        ulong h = ((ulong)a * 0x9E3779B97F4A7C15UL)
            ^ (((ulong)b + 0x7F4A7C15) * 0xC2B2AE3D27D4EB4FUL)
            ^ (((ulong)c + 0x165667B1) * 0x27D4EB2F165667C5UL);
        h ^= h >> 29;
        h *= 0xBF58476D1CE4E5B9UL;
        h ^= h >> 32;
        h *= 0x94D049BB133111EBUL;
        h ^= h >> 29;
        return (uint)(h >> 16);
    }

    /// <summary>From 0 up to, not including, 1.</summary>
    public static double Fraction(long a, long b = 0, long c = 0) => Of(a, b, c) / 4294967296.0;
}
