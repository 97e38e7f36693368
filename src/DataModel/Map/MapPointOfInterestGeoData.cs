namespace RuvAzor.Data;

/// <summary>
/// A point of interest found in a map tile: what it is, as what the game treats it, and where it lies with the quad that holds it.
/// </summary>
public sealed record MapPointOfInterestGeoData(
    PointOfInterestType ActualType,
    PointOfInterestType LogicalType,
    MapPointOfInterestData Data,
    GlobalCoordinates QuadPosition,
    GlobalCoordinates Coordinates);
