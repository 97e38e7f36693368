namespace RuvAzor.Data;

/// <summary>The names that the map data gives a point of interest.</summary>
public sealed record MapPointOfInterestLocalizationData(string EnglishLocName, string? RussianLocName)
{
    /// <summary>Reads the names from a feature of a map tile; without an English name there are none.</summary>
    public static MapPointOfInterestLocalizationData? ExtractData(IEnumerable<KeyValuePair<string, object>> properties)
    {
        return Find("name_en") is { } english ? new(english, Find("name_ru")) : null;

        string? Find(string key) => properties.FirstOrDefault(x => x.Key == key).Value.As<string>();
    }
}
