namespace LibCore;

/// <summary>Unrolls a sphere to a plane. Angles are in degrees; the plane has the sphere's unit.</summary>
public sealed class SphericalMercatorProjection(double radius)
{
    private const double HalfTurn = 180;

    // Where the plane is as high as it is wide: atan(sinh(pi)).
    private const double MaxLatitude = 85.0511287798066;

    public Position2 ToPlane(GlobalCoordinates c) => new(
        radius * double.DegreesToRadians(c.Longitude),
        radius * Math.Log(Math.Tan(Math.PI / 4 + double.DegreesToRadians(c.Latitude) / 2)));

    public GlobalCoordinates ToGlobal(Position2 p)
    {
        double longitude = double.RadiansToDegrees(p.x / radius);
        double latitude = double.RadiansToDegrees(2 * Math.Atan(Math.Exp(p.y / radius)) - Math.PI / 2);
        return new GlobalCoordinates(
            Math.Clamp(latitude, -MaxLatitude, MaxLatitude), Math.Clamp(longitude, -HalfTurn, HalfTurn));
    }
}
