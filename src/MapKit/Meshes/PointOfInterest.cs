namespace MapKit;

/// <summary>A place that the map knows by its kind, like "cafe" or "bus_stop", and mostly by a name of its own.</summary>
public sealed record PointOfInterest(string Kind, string? Name, GridPoint Place);
