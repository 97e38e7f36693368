/*
 * Turns authored pairs of hh:mm texts into periods with inclusive ends. Both entry points parse
 * the pair as a start and a length, then build through Between; MapGroupData calls them while
 * calculating its values. Malformed pairs raise a FormatException.
 */
namespace RuvAzor.Data;

/// <summary>Builds parts of the day from their authored times.</summary>
internal static class DayPeriods
{
    /// <summary>
    /// Only the list's starting capacity; shorter periods make it grow.
    /// </summary>
    private const int ExpectedPeriods = 10;
    private static readonly TimeSpan Day = TimeSpan.FromHours(24);
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    public static MapGroupActivePeriodData Single(string[] times)
    {
        var (start, length) = Parse(times);
        return Between(start, start + length);
    }

    /// <summary>Parts of one length that meet at the given moment and fill the day; the first and the last may be shorter.</summary>
    public static MapGroupActivePeriodData[] WholeDay(string[] times)
    {
        var (anchor, length) = Parse(times);
        if (length <= TimeSpan.Zero)
            throw new FormatException($"A period of {length} never ends the day");
        var periods = new List<MapGroupActivePeriodData>(ExpectedPeriods);
        // Walks forward from the anchor, then backward. With 05:00 and 10:00 this loop gives
        // 05:00-15:00 and 15:00-24:00, the last one cut at midnight, and the next gives
        // 00:00-05:00.
        for (var start = anchor; start < Day; start += length)
            periods.Add(Between(start, start + length < Day ? start + length : Day));
        for (var end = anchor; end > TimeSpan.Zero; end -= length)
            periods.Add(Between(end > length ? end - length : TimeSpan.Zero, end));
        // The backward loop adds earlier periods after later ones, hence the sort.
        return [.. periods.OrderBy(x => x.Start)];
    }

    /// <summary>
    /// One second comes off because End is inclusive; otherwise neighbouring periods would share a
    /// moment.
    /// </summary>
    private static MapGroupActivePeriodData Between(TimeSpan start, TimeSpan end) => new() { Start = start, End = end - Second };

    private static (TimeSpan First, TimeSpan Second) Parse(string[] times) =>
        times is [var first, var second] ? (ParseTime(first), ParseTime(second)) : throw new FormatException("[hh:mm, hh:mm] expected");

    private static TimeSpan ParseTime(string time) =>
        time.SplitIntArray(':') is [var hours, var minutes, ..]
            ? new TimeSpan(hours, minutes, 0)
            : throw new FormatException($"'{time}' is no time: [hh:mm, hh:mm] expected");
}
