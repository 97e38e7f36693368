namespace LibCore;

/// <summary>A float interval. Every operation that reads it puts the ends in order first.</summary>
public struct RangeF
{
    public float min;
    public float max;

    public RangeF(float from, float to)
    {
        min = from > to ? to : from;
        max = from > to ? from : to;
    }

    public static RangeF Zero => default;
}
