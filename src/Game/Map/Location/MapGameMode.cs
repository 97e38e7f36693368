namespace OrvikClient.Map;

/// <summary>How the map is played: the first steps, by hand, or after the device; and in which world.</summary>
public enum MapGameMode
{
    NotSet = 0,
    Tutorial = 1,
    NoGPSMap = 2,
    FullMap = 3,
    DuskNoGPSMap = 4,
    DuskFullMap = 5,
}
