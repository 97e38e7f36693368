using System.IO.Compression;

namespace MapKit;

/// <summary>Unpacks what tile sources hand out, up to a size that no honest tile reaches.</summary>
internal static class Packing
{
    public const int Limit = 64 << 20;

    public static bool IsGzip(ReadOnlySpan<byte> bytes) => bytes.Length > 2 && bytes[0] == 0x1f && bytes[1] == 0x8b;

    public static byte[] Gunzip(byte[] bytes) => ReadAll(new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress));

    public static byte[] Unbrotli(byte[] bytes)
    {
        try
        {
            return ReadAll(new BrotliStream(new MemoryStream(bytes), CompressionMode.Decompress));
        }
        catch (InvalidOperationException ex)
        {
            throw new InvalidDataException(ex.Message, ex);
        }
    }

    /// <summary>Reads a stream of unknown length to its end and closes it.</summary>
    public static byte[] ReadAll(Stream stream)
    {
        using (stream)
        {
            var result = new MemoryStream();
            byte[] buffer = new byte[1 << 16];
            for (int read; (read = stream.Read(buffer)) > 0;)
            {
                result.Write(buffer, 0, read);
                if (result.Length > Limit)
                    throw new InvalidDataException("The data unpacks to more than a tile can hold");
            }

            return result.ToArray();
        }
    }
}
