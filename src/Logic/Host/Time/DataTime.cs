namespace RuvAzor.Host;

/// <summary>Durations as the game data gives them; they count in whole milliseconds.</summary>
public static class DataTime
{
    public static TimeSpan Seconds(double seconds) => TimeSpan.FromMilliseconds((long)Math.Round(seconds * 1000));

    public static TimeSpan Hours(double hours) => Seconds(hours * 3600);
}
