namespace OrvikClient.Map;

/// <summary>A place of the map with the time it was found at; equal when everything is.</summary>
/// <param name="latitude">Degrees.</param>
/// <param name="longitude">Degrees.</param>
/// <param name="altitude">Metres.</param>
/// <param name="timestampLastUpdate">Seconds since 1970.</param>
public sealed record Coordinates(double latitude, double longitude, double altitude = 0, double timestampLastUpdate = 0);
