namespace OrvikClient.Data;

/// <summary>Where the player can use an item.</summary>
public enum UsageMode
{
    None = 0,
    Map = 1,
    MapWithGPS = 2,
    Catching = 3,
    Battle = 4,
}
