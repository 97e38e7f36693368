namespace OrvikClient.Map;

/// <summary>One thing on the map.</summary>
public sealed class PlacePoint;
