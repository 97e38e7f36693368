namespace LibCore;

/// <summary>A planar point in double precision.</summary>
public struct Position2(double x, double y)
{
    public double x = x;
    public double y = y;
}
