namespace MapKit;

/// <summary>How a kind of road is drawn: half its width in metres and its colour.</summary>
internal readonly record struct RoadClass(float HalfWidth, Swatch Swatch)
{
    /// <summary>A zebra crossing; its line runs over the street.</summary>
    public bool IsCrossing => Swatch == Swatch.Marking;

    /// <summary>Wide streets lie on narrow ones, and crossings on all of them.</summary>
    public float Order => IsCrossing ? float.MaxValue : HalfWidth;

    public static RoadClass? Of(string kind) => kind switch
    {
        "major_road" or "main" or "highway" or "motorway" or "trunk" or "primary" or "secondary" or "tertiary"
            or "motorway_link" or "trunk_link" or "primary_link" or "secondary_link" or "tertiary_link" or "link"
            => new(5, Swatch.MajorRoad),
        "path" or "footway" or "pedestrian" or "track" or "steps" or "cycleway" or "bridleway" or "corridor" or "sidewalk"
            => new(1.1f, Swatch.Path),
        "crossing" => new(1.6f, Swatch.Marking),
        "service" or "driveway" or "parking_aisle" or "alley" => new(1.8f, Swatch.MinorRoad),
        "rail" or "major_rail" or "minor_rail" or "railway" or "transit" or "subway" or "tram" or "light_rail" or "funicular" or "monorail"
            or "narrow_gauge" or "preserved" or "miniature"
            or "ferry" or "aerialway" or "aeroway" or "runway" or "taxiway" or "pier" or "construction" or "proposed" or "raceway"
            => null,
        _ => new(3.1f, Swatch.MinorRoad),
    };
}
