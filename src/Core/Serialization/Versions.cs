using System.Globalization;

namespace LibCore.Serialization;

/// <summary>Version numbers and the texts made of them.</summary>
public static class Versions
{
    public const int ProtocolVersion = 5;
    public const int DataVersion = 10;

    public static string BuildProtocolString(string clientVer) => $"{FastSerializer.Version}-{clientVer}";

    public static string BuildUrlString(string verString) => verString.Replace('.', '-');

    /// <summary>Three digits for every part: 1.2.3 is 1002003.</summary>
    public static int StringToVersion(string? verString) => string.IsNullOrEmpty(verString)
        ? 0
        : verString.Split('.').Aggregate(0, (sum, part) => sum * 1000 + int.Parse(part, CultureInfo.InvariantCulture));
}
