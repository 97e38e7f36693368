using System.Globalization;

namespace MapKit;

/// <summary>One thing on the map: a house, a street, a shop.</summary>
public sealed class TileFeature(
    ulong id, ShapeKind kind, TilePoint[] points, int[] partEnds, KeyValuePair<string, object>[] properties)
{
    public ulong Id => id;

    public ShapeKind Kind => kind;

    /// <summary>The points of all parts, one part after the other. Rings are open: the last point is not the first one again.</summary>
    public TilePoint[] Points => points;

    /// <summary>For each part the index after its last point.</summary>
    public int[] PartEnds => partEnds;

    public IReadOnlyList<KeyValuePair<string, object>> Properties => properties;

    public object? this[string key]
    {
        get
        {
            foreach (var property in properties)
            {
                if (property.Key == key)
                    return property.Value;
            }

            return null;
        }
    }

    public string? Text(string key) => this[key] as string;

    /// <summary>Sources disagree on the type of a number: heights come whole, broken or as text.</summary>
    public double Number(string key) => this[key] switch
    {
        double x => x,
        float x => x,
        long x => x,
        ulong x => x,
        string x when double.TryParse(x, CultureInfo.InvariantCulture, out double parsed) => parsed,
        _ => 0,
    };

    public bool Flag(string key) => this[key] is true or 1L or 1UL or "true" or "yes" or "1";

    public ReadOnlySpan<TilePoint> Part(int index)
    {
        int start = index == 0 ? 0 : partEnds[index - 1];
        return points.AsSpan(start, partEnds[index] - start);
    }
}
