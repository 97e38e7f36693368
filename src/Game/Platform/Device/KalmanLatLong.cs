namespace OrvikClient.Platform;

/// <summary>
/// Smooths a row of fixes: the less exact a fix is, the less it moves the estimate; the longer the last one lies back, the more.
/// </summary>
/// <param name="Q_metres_per_second">How fast the receiver may be moving.</param>
public sealed class KalmanLatLong(float Q_metres_per_second)
{
    private const float MinAccuracy = 1;

    /// <summary>Negative as long as there is no estimate.</summary>
    private float variance = -1;

    public long TimeStamp { get; private set; }

    public double lat { get; private set; }

    public double lng { get; private set; }

    public float accuracy => MathF.Sqrt(variance);

    /// <summary>Begins anew at a place.</summary>
    public void SetState(double lat, double lng, float accuracy, long timeStampMilliseconds)
    {
        (this.lat, this.lng, TimeStamp) = (lat, lng, timeStampMilliseconds);
        variance = accuracy * accuracy;
    }

    public void Process(double latMeasurement, double lngMeasurement, float accuracy, long timeStampMilliseconds)
    {
        if (accuracy < MinAccuracy)
            accuracy = MinAccuracy;
        if (variance < 0)
        {
            SetState(latMeasurement, lngMeasurement, accuracy, timeStampMilliseconds);
            return;
        }

        long passed = timeStampMilliseconds - TimeStamp;
        if (passed > 0)
        {
            variance += Q_metres_per_second * (Q_metres_per_second * passed) / 1000;
            TimeStamp = timeStampMilliseconds;
        }

        float k = variance / (variance + accuracy * accuracy);
        lat += (latMeasurement - lat) * k;
        lng += (lngMeasurement - lng) * k;
        variance *= 1 - k;
    }
}
