/*
 * Reads and writes the five bytes that LZF puts before its data. LZF writes them before it tries
 * to pack, and writes them again when the data ends up stored.
 */
using System.Buffers.Binary;

namespace LibCore.Compression;

/// <summary>The header of compressed data: its size when unpacked, and whether it is compressed at all or stored as it is.</summary>
public readonly struct LZFPayload
{
    public const int PAYLOAD_DATA_SIZE = 5;

    public LZFPayload(int uncompressedDataSize, bool isDataCompressed)
    {
        if (uncompressedDataSize >= LZF.MAX_UNCOMPRESSED_DATA_SIZE)
            throw new ArgumentException($"Invalid uncompressed data size: {uncompressedDataSize}");
        UncompressedDataSize = (uint)uncompressedDataSize;
        IsDataCompressed = isDataCompressed;
    }

    private LZFPayload(ReadOnlySpan<byte> header)
    {
        // Any byte but 1 means stored. Reading index 4 first makes a header shorter than five
        // bytes throw.
        IsDataCompressed = header[4] == 1;
        // The constructor's limit isn't applied to a size that was read.
        UncompressedDataSize = BinaryPrimitives.ReadUInt32BigEndian(header);
    }

    public uint UncompressedDataSize { get; }

    public bool IsDataCompressed { get; }

    public static LZFPayload Parse(ReadOnlySpan<byte> buffer) => new(buffer);

    public void Write(byte[] buffer, int offset)
    {
        if (buffer.Length < PAYLOAD_DATA_SIZE)
            throw new ArgumentException($"Invalid buffer size {buffer.Length}");
        // 300 becomes 0, 0, 1, 44.
        BinaryPrimitives.WriteUInt32BigEndian(buffer.AsSpan(offset), UncompressedDataSize);
        buffer[offset + 4] = IsDataCompressed ? (byte)1 : (byte)0;
    }
}
