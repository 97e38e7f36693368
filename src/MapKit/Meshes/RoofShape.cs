namespace MapKit;

internal enum RoofShape
{
    Flat,
    Gabled,
    Hipped,
    Pyramid,
}
