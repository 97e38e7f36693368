using System.Globalization;
using System.Text.RegularExpressions;
using OrvikClient.Map;

namespace OrvikClient.MainScreen;

/// <summary>Finds the place in what players paste: the address of a map's page, or degrees as maps show them.</summary>
public static partial class PlaceText
{
    /// <summary>Degrees; the map ends there.</summary>
    private const double Northernmost = 85;

    public static Coordinates? Find(string text)
    {
        var found = Places().Match(Uri.UnescapeDataString(text));
        if (!found.Success)
            return null;
        double latitude = Degrees("lat", "S"), longitude = Degrees("lon", "W");
        return Math.Abs(latitude) < Northernmost && Math.Abs(longitude) <= 180 ? new Coordinates(latitude, longitude) : null;

        double Degrees(string name, string negative)
        {
            double degrees = double.Parse(found.Groups[name].ValueSpan, CultureInfo.InvariantCulture);
            return found.Groups["side" + name].Value == negative ? -degrees : degrees;
        }
    }

    /// <summary>A town or a street in words, neither an address nor the beginning of one.</summary>
    public static bool IsName(string text) => Words().IsMatch(text) && !text.Contains('/') && !"https:".StartsWith(text, StringComparison.OrdinalIgnoreCase);

    [GeneratedRegex(@"\p{L}{3}")]
    private static partial Regex Words();

    /// <summary>
    /// The first line that fits counts: a pin comes before the middle of the map, and some sites write the longitude first. Fewer than three decimals
    /// are a zoom, or no street.
    /// </summary>
    [GeneratedRegex(
        """
        ^(?: .*? !3d(?<lat>-?\d+\.\d{3,}) !4d(?<lon>-?\d+\.\d{3,})
           | .*? \b(?:lon|lng|long|longitude|x)=(?<lon>-?\d+\.\d{3,}) &(?:lat|latitude|y)=(?<lat>-?\d+\.\d{3,})
           | .*? \b(?:yandex\..*?[?&]ll=|2gis\..*?)(?<lon>-?\d+\.\d{3,}) ,(?<lat>-?\d+\.\d{3,})
           | .*? (?<!\d|\d\.)(?<lat>-?\d+\.\d{3,}) \s*°?\s*(?<sidelat>[NS]?) (?:[\s,;/~+]+|&\w+=) (?<lon>-?\d+\.\d{3,}) \s*°?\s*(?<sidelon>[EW]?) )
        """,
        RegexOptions.IgnorePatternWhitespace | RegexOptions.Singleline | RegexOptions.ExplicitCapture)]
    private static partial Regex Places();
}
