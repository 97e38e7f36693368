/*
 * Keeps a row of values with their places in time and works out what lies between them. The
 * constructor reads the points and spreads those without a place evenly between their neighbours.
 * At and PitchAt both ask Find for the point on the left and the share of the way to the next;
 * they differ only in how they blend.
 */
namespace ContentTool.Sounds;

/// <summary>A value that moves while a sound lasts: <c>a&gt;b@.3&gt;c</c> is b after three tenths of the time.</summary>
internal sealed class Curve
{
    private readonly double[] values;
    private readonly double[] places;

    public Curve(double value)
    {
        values = [value];
        places = [0];
    }

    public Curve(string text, Options options)
    {
        string[] points = text.Split('>');
        values = new double[points.Length];
        places = new double[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            string[] parts = points[i].Split('@');
            values[i] = options.ToNumber(parts[0]);
            places[i] = parts.Length > 1 ? options.ToNumber(parts[1]) : i == 0 ? 0 : i == points.Length - 1 ? 1 : double.NaN;
        }

        for (int i = 1; i < places.Length; i++)
        {
            if (!double.IsNaN(places[i]))
                continue;
            int next = Array.FindIndex(places, i, x => !double.IsNaN(x));
            // Goes from left to right, so the place before is already known. Places 0, .4, ?, ?, 1
            // become .4 + .6 / 3 = .6 and then .6 + .4 / 2 = .8.
            places[i] = places[i - 1] + (places[next] - places[i - 1]) / (next - i + 1);
        }
    }

    public double First => values[0];

    public double At(double share)
    {
        (int i, double between) = Find(share);
        return between == 0 ? values[i] : values[i] + (values[i + 1] - values[i]) * between;
    }

    /// <summary>The value between two frequencies as the ear hears it: half-way is the same interval from both.</summary>
    public double PitchAt(double share)
    {
        (int i, double between) = Find(share);
        // Half-way from 200 to 800 is 400 here, while At gives 500.
        return between == 0 ? values[i] : values[i] * Maths.Pow(values[i + 1] / values[i], between);
    }

    private (int Index, double Between) Find(double share)
    {
        int i = 0;
        while (i < places.Length - 1 && places[i + 1] <= share)
            i++;
        // Outside the places the value at that end holds. Of two points at the same place the
        // later one counts, which makes a jump and keeps the divisor above 0.
        return i == places.Length - 1 || share <= places[i] ? (i, 0) : (i, (share - places[i]) / (places[i + 1] - places[i]));
    }
}
