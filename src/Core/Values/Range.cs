namespace LibCore;

/// <summary>An integer interval with both ends included. Every operation that reads it puts the ends in order first.</summary>
public struct Range
{
    public int min;
    public int max;

    public Range(int from, int to)
    {
        min = Math.Min(from, to);
        max = Math.Max(from, to);
    }

    public static Range Zero => default;
}
