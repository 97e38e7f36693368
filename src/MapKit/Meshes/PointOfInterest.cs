namespace MapKit;

/// <summary>A place that the map knows by its kind, like "cafe" or "bus_stop".</summary>
public sealed record PointOfInterest(string Kind, GridPoint Place);
