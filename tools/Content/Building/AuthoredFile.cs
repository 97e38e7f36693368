using System.Xml;
using Newtonsoft.Json;

namespace ContentTool.Building;

/// <summary>Names the file in which something is wrong.</summary>
public static class AuthoredFile
{
    /// <exception cref="FormatException">It can't be read; the message says where and why.</exception>
    public static T Read<T>(string name, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception ex) when (ex is JsonException or XmlException or FormatException or OverflowException or ArgumentException)
        {
            throw new FormatException($"{name}: {ex.Message}", ex);
        }
    }

    public static void Read(string name, Action read) => Read(name, () =>
    {
        read();
        return true;
    });

    /// <summary>What whoever has made the slip needs to know.</summary>
    public static string Tell(Exception failure) => failure switch
    {
        AggregateException several => string.Join('\n', several.Flatten().InnerExceptions.Select(Tell).Distinct()),
        XmlException { SourceUri.Length: > 0 } xml => $"{Path.GetFileName(xml.SourceUri)}: {xml.Message}",
        _ => failure.Message,
    };
}
