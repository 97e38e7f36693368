/*
 * Serializes a record and compresses it with Brotli behind a four-byte length; Unpack checks that
 * length, allocates by it and reverses the steps.
 */
using System.IO.Compression;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>Records as compressed resources: the size they unpack to, then the packed bytes.</summary>
internal static class PackedRecord
{
    /// <summary>
    /// 64 MiB, checked before Unpack allocates what the header announces.
    /// </summary>
    private const int LargestSize = 64 << 20;

    public static byte[] Pack<T>(T record)
        where T : Record
    {
        byte[] plain = FastSerializer.SerializeStatic(record);
        // Room for the worst case, since data that doesn't compress can grow; the unused end is
        // cut off on return.
        byte[] packed = new byte[sizeof(int) + BrotliEncoder.GetMaxCompressedLength(plain.Length)];
        BitConverter.TryWriteBytes(packed, plain.Length);
        if (!BrotliEncoder.TryCompress(plain, packed.AsSpan(sizeof(int)), out int size, quality: 9, window: 22))
            throw new BinSerializationException($"{record} can't be packed");
        return packed[..(sizeof(int) + size)];
    }

    public static T Unpack<T>(ReadOnlySpan<byte> bytes)
        where T : Record, new()
    {
        // Input without a byte after the header counts as size 0 and is refused below.
        int size = bytes.Length > sizeof(int) ? BitConverter.ToInt32(bytes) : 0;
        if (size is <= 0 or > LargestSize)
            throw new BinSerializationException($"a resource of {size} bytes announced");
        byte[] plain = new byte[size];
        // Data longer than announced fails to decompress; shorter data is caught by comparing the
        // sizes.
        if (!BrotliDecoder.TryDecompress(bytes[sizeof(int)..], plain, out int read) || read != size)
            throw new BinSerializationException("a resource's bytes are damaged");
        return FastSerializer.DeserializeStatic<T>(plain) ?? throw new BinSerializationException("a resource is empty");
    }
}
