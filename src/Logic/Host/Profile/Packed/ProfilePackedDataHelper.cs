using LibCore.Compression;
using Newtonsoft.Json;

namespace RuvAzor.Host;

/// <summary>Turns profile records into text and into compressed bytes.</summary>
public static class ProfilePackedDataHelper
{
    private static readonly LZF Compressor = new();

    /// <summary>Profiles are written after every change, always about as long as before.</summary>
    [ThreadStatic] private static MemoryStream? buffer;

    private static readonly JsonSerializer Json = JsonSerializer.Create(new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore });

    public static byte[] Serialize<T>(T data) => Pack(ToText(data));

    public static byte[] Pack(byte[] text) => Compressor.CompressBytes(text);

    /// <summary>Nothing when there are no bytes or nothing comes out of them.</summary>
    public static T? Deserialize<T>(byte[]? data)
        where T : class
    {
        byte[] text = Unpack(data);
        return text.Length > 0 ? FromText<T>(text) : null;
    }

    /// <summary>Empty when there are no bytes or they are damaged.</summary>
    /// <exception cref="ArgumentException">They are no packed text at all.</exception>
    public static byte[] Unpack(byte[]? data) => data is { Length: > 0 } ? Compressor.DecompressBytes(data) : [];

    public static byte[] ToText<T>(T data, Formatting formatting = Formatting.None)
    {
        var bytes = buffer ??= new MemoryStream();
        bytes.SetLength(0);
        using (var text = new StreamWriter(bytes, CryptographyUtils.DEFAULT_ENCODING, leaveOpen: true))
        using (var writer = new JsonTextWriter(text) { Formatting = formatting })
            Json.Serialize(writer, data);
        return bytes.ToArray();
    }

    public static T? FromText<T>(byte[] text)
        where T : class
    {
        using var reader = new JsonTextReader(new StreamReader(new MemoryStream(text), CryptographyUtils.DEFAULT_ENCODING));
        return Json.Deserialize<T>(reader);
    }
}
