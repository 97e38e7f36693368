namespace MapKit;

/// <summary>What the points of a feature stand for; the numbers are those of the tile format.</summary>
public enum ShapeKind
{
    Unknown = 0,
    Point = 1,
    Line = 2,
    Polygon = 3,
}
