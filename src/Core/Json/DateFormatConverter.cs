using Newtonsoft.Json.Converters;

namespace LibCore.Json;

/// <summary>Dates in a pattern of the caller's.</summary>
public sealed class DateFormatConverter : IsoDateTimeConverter
{
    public DateFormatConverter(string format) => DateTimeFormat = format;
}
