namespace MapKit;

/// <summary>The names that a family of tile sources gives to its layers and properties.</summary>
public sealed record TileSchema
{
    /// <summary>The town generator's names.</summary>
    public static TileSchema Town { get; } = new()
    {
        Areas = ["landuse"],
        Water = ["water"],
        Roads = ["roads"],
        Buildings = ["buildings"],
        Points = ["pois"],
        Hedges = ["hedges"],
        AreaKind = ["kind"],
        RoadKind = ["kind"],
        PointKind = ["kind"],
        IsDrawnOnPlane = true,
    };

    /// <summary>The public families. A tile belongs to the first one that names most of its layers.</summary>
    public static IReadOnlyList<TileSchema> Public { get; } =
    [
        new()
        {
            Areas = ["landcover", "landuse"],
            Water = ["water"],
            Roads = ["roads"],
            Buildings = ["buildings"],
            Points = ["pois"],
            AreaKind = ["kind"],
            RoadKind = ["kind_detail", "kind"],
            PointKind = ["kind"],
        },
        new()
        {
            Areas = ["landcover", "landuse", "landuse_overlay"],
            Water = ["water"],
            Roads = ["road", "bridge"],
            RoadNames = "road_label",
            Buildings = ["building"],
            Points = ["poi_label"],
            AreaKind = ["class", "type"],
            RoadKind = ["class", "type"],
            PointKind = ["type", "maki", "class"],
        },
        new()
        {
            Areas = ["landcover", "landuse", "park"],
            Water = ["water"],
            Roads = ["transportation"],
            RoadNames = "transportation_name",
            Buildings = ["building"],
            Points = ["poi"],
            AreaKind = ["subclass", "class"],
            RoadKind = ["class"],
            PointKind = ["subclass", "class"],
            Height = "render_height",
            LowestHeight = "render_min_height",
        },
        new()
        {
            Areas = ["land", "sites"],
            Water = ["water_polygons", "water"],
            Roads = ["streets", "street_polygons"],
            RoadNames = "street_labels",
            Buildings = ["buildings"],
            Points = ["pois"],
            AreaKind = ["kind"],
            RoadKind = ["kind"],
            PointKind = ["amenity", "shop", "tourism", "leisure", "historic", "kind"],
        },
    ];

    public required IReadOnlyList<string> Areas { get; init; }

    public required IReadOnlyList<string> Water { get; init; }

    public required IReadOnlyList<string> Roads { get; init; }

    /// <summary>The layer with the street names when the roads themselves carry none.</summary>
    public string? RoadNames { get; init; }

    public required IReadOnlyList<string> Buildings { get; init; }

    public required IReadOnlyList<string> Points { get; init; }

    public IReadOnlyList<string> Hedges { get; init; } = [];

    public required IReadOnlyList<string> AreaKind { get; init; }

    public required IReadOnlyList<string> RoadKind { get; init; }

    /// <summary>Properties that may name a point's kind, the most exact one first.</summary>
    public required IReadOnlyList<string> PointKind { get; init; }

    public string Height { get; init; } = "height";

    public string LowestHeight { get; init; } = "min_height";

    /// <summary>
    /// Heights and widths are metres of the game's plane. Surveyed tiles give metres on the ground,
    /// which the plane stretches more and more towards the poles.
    /// </summary>
    public bool IsDrawnOnPlane { get; init; }

    public static TileSchema Of(VectorTile tile) => Public.MaxBy(schema => tile.Layers.Count(x => schema.Names(x.Name)))!;

    /// <summary>The kind of a feature in the common spelling: lower case, words joined by underscores.</summary>
    public static string Kind(TileFeature feature, IReadOnlyList<string> properties)
    {
        foreach (string property in properties)
        {
            if (feature.Text(property) is { Length: > 0 } kind)
                return kind.ToLowerInvariant().Replace(' ', '_');
        }

        return "";
    }

    /// <summary>
    /// A feature's name in a language (two letters), or its local name, or the one that foreigners know; the first that the game has letters for.
    /// </summary>
    public static string? Name(TileFeature feature, string language, Predicate<string> canWrite)
    {
        foreach (string property in new[] { "name:" + language, "name_" + language, "name", "name:latin", "name:en", "name_en" })
        {
            if (feature.Text(property) is { Length: > 0 } name && canWrite(name))
                return name;
        }

        return null;
    }

    private bool Names(string layer) =>
        Roads.Contains(layer) || Buildings.Contains(layer) || Points.Contains(layer) || Areas.Contains(layer) || layer == RoadNames;
}
