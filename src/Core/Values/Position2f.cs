namespace LibCore;

/// <summary>A planar point in single precision.</summary>
public struct Position2f(float x, float y)
{
    public float x = x;
    public float y = y;
}
