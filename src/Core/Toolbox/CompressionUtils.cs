/*
 * Compresses and restores byte arrays in memory, holding the whole result at once.
 */
using System.IO.Compression;

namespace LibCore.Utils;

/// <summary>Raw DEFLATE streams, without header or checksum.</summary>
public static class CompressionUtils
{
    public static byte[] Compress(byte[] data)
    {
        var result = new MemoryStream();
        // This block must end before ToArray: disposing the DeflateStream writes out its last
        // bytes. It closes the MemoryStream too, but ToArray still works then.
        using (var deflate = new DeflateStream(result, CompressionLevel.SmallestSize))
            deflate.Write(data);
        return result.ToArray();
    }

    public static byte[] Decompress(byte[] data)
    {
        using var inflate = new DeflateStream(new MemoryStream(data, writable: false), CompressionMode.Decompress);
        var result = new MemoryStream();
        inflate.CopyTo(result);
        return result.ToArray();
    }
}
