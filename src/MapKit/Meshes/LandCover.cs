namespace MapKit;

/// <summary>How a kind of area is drawn and what grows on it.</summary>
internal readonly record struct LandCover(Swatch Swatch, Cover Growth)
{
    /// <summary>Nothing for areas that look like any other ground.</summary>
    public static LandCover? Of(string kind) => kind switch
    {
        "park" or "village_green" or "recreation_ground" or "cemetery" or "grave_yard" or "golf_course" or "nature_reserve" or "national_park"
            or "grass" or "grassland" or "meadow" or "farmland" or "agriculture" or "crop" or "scrub" or "shrub" or "heath" or "zoo" or "camp_site" or "orchard"
            => new(Swatch.Park, Cover.Park),
        "garden" or "allotments" or "plant_nursery" => new(Swatch.Garden, Cover.Garden),
        "wood" or "forest" => new(Swatch.Wood, Cover.Wood),
        "pitch" or "playground" or "stadium" or "track" => new(Swatch.Pitch, Cover.Open),
        "sand" or "beach" => new(Swatch.Sand, Cover.Open),
        "pedestrian" or "square" or "plaza" => new(Swatch.Square, Cover.Open),
        "residential" or "commercial" or "school" or "college" or "university" or "hospital" or "parking" or "industrial" or "retail" or "railway"
            => new(Swatch.Paved, Cover.Open),
        _ => null,
    };
}
