using System.Globalization;

namespace LibCore;

/// <summary>Timestamps for log lines.</summary>
public static class DebugFormat
{
    public static string DateTime(long ticks, bool utc) =>
        new System.DateTime(ticks, utc ? DateTimeKind.Utc : DateTimeKind.Local)
            .ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);

    public static string DateTime(long? ticks, bool utc) => ticks is { } value ? DateTime(value, utc) : "null";
}
