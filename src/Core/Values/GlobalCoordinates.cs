using Newtonsoft.Json;

namespace LibCore;

/// <summary>
/// A place on the globe: latitude in [-90, 90] and longitude in [-180, 180), in degrees.
/// A latitude beyond a pole comes down on the other side.
/// </summary>
public readonly record struct GlobalCoordinates
{
    [JsonConstructor]
    public GlobalCoordinates(double latitude, double longitude)
    {
        if (Math.Abs(latitude) > 90)
        {
            latitude = Wrap(latitude);
            if (Math.Abs(latitude) > 90)
            {
                latitude = Math.CopySign(180, latitude) - latitude;
                longitude += 180;
            }
        }

        Latitude = latitude;
        Longitude = longitude is >= -180 and < 180 ? longitude : Wrap(longitude);
    }

    public double Latitude { get; }

    public double Longitude { get; }

    /// <summary>The same angle in [-180, 180).</summary>
    private static double Wrap(double degrees)
    {
        double rest = Math.IEEERemainder(degrees, 360);
        return rest >= 180 ? rest - 360 : rest;
    }
}
