using System.Runtime.CompilerServices;

namespace ContentTool.Sounds;

/// <summary>A small, quick source of luck. Every note has its own, seeded from its place, so that notes never depend on each other.</summary>
internal struct Dice(ulong seed)
{
    private ulong state = seed;

    public static ulong Seed(string text)
    {
        ulong hash = 14695981039346656037;
        foreach (char c in text)
            hash = (hash ^ c) * 1099511628211;
        return hash;
    }

    public static ulong Seed(ulong seed, int number) => Mix(seed + (ulong)(number + 1) * 0x9E3779B97F4A7C15);

    /// <summary>From 0 up to 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public double Unit() => (Next() >> 11) * (1.0 / (1UL << 53));

    /// <summary>Evenly from -1 to 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Either() => (int)(Next() >> 32) * (1f / (1L << 31));

    /// <summary>Like people err: mostly near 0, never beyond ±1.</summary>
    public double Human() => (Either() + Either() + Either()) / 3;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ulong Next() => Mix(state += 0x9E3779B97F4A7C15);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ulong Mix(ulong z)
    {
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
