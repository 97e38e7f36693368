using System.Buffers;

namespace LibCore.Compression;

/// <summary>
/// Packs bytes into a payload and back: a header, then the data, compressed or, when it is tiny, as it is.
/// It keeps nothing between calls, so one codec serves any number of threads.
/// </summary>
public sealed partial class LZF
{
    public const int MAX_UNCOMPRESSED_DATA_SIZE = 10485760;
    public const int MIN_BYTES_REQUIRED_TO_COMPRESS_DATA = 40;
    public const int HLOG = 14;
    public const int HSIZE = 1 << HLOG;
    public const int MAX_LIT = 32;
    public const int MAX_OFF = 8192;
    public const int MAX_REF = 264;

    private const int HeaderSize = LZFPayload.PAYLOAD_DATA_SIZE;
    private static readonly LogCat Log = new("Core");
    private bool debugEmulateCompressionFail;

    public byte[] CompressBytes(byte[] input) => CompressBytes(input, input.Length);

    public byte[] CompressBytes(byte[] input, int inputBytes)
    {
        // The worst case: one control byte before every run.
        int size = Math.Clamp(inputBytes, 0, MAX_UNCOMPRESSED_DATA_SIZE);
        int room = HeaderSize + size + size / MAX_LIT + 1;
        return ToArray(room, output => CompressBytes(input, inputBytes, output));
    }

    public int CompressBytes(byte[] input, byte[] outputBuffer) => CompressBytes(input, input.Length, outputBuffer);

    public int CompressBytes(byte[] input, int inputBytes, byte[] outputBuffer) =>
        CompressBytes(input, inputBytes, outputBuffer, 0);

    /// <summary>Writes the payload at the offset and returns the index just past it; 0 when there is nothing or too much to pack.</summary>
    public int CompressBytes(byte[] input, int inputBytes, byte[] outputBuffer, uint outputBytesOffset)
    {
        if (inputBytes is < 1 or >= MAX_UNCOMPRESSED_DATA_SIZE)
        {
            Log.LogWarning($"LZF.CompressBytes() - invalid input bytes count: {inputBytes}");
            return 0;
        }

        int offset = (int)outputBytesOffset;
        int start = offset + HeaderSize;
        new LZFPayload(inputBytes, true).Write(outputBuffer, offset);
        var bytes = input.AsSpan(0, inputBytes);
        if (inputBytes > MIN_BYTES_REQUIRED_TO_COMPRESS_DATA && !debugEmulateCompressionFail)
        {
            int written = LzfBlock.Compress(bytes, outputBuffer.AsSpan(start));
            if (written > 0)
                return start + written;
        }

        new LZFPayload(inputBytes, false).Write(outputBuffer, offset);
        bytes.CopyTo(outputBuffer.AsSpan(start));
        return start + inputBytes;
    }

    public byte[] DecompressBytes(byte[] input) => DecompressBytes(input, input.Length);

    public byte[] DecompressBytes(byte[] input, int inputBytes)
    {
        // No payload can unpack to more than its longest repetitions give, whatever its header says.
        long possible = Math.Min(input.Length * (long)MAX_REF, MAX_UNCOMPRESSED_DATA_SIZE);
        return ToArray(
            (int)Math.Min(LZFPayload.Parse(input).UncompressedDataSize, possible),
            output => DecompressBytes(input, inputBytes, output));
    }

    public int DecompressBytes(byte[] input, byte[] outputBuffer) => DecompressBytes(input, input.Length, outputBuffer);

    public int DecompressBytes(byte[] input, int inputBytes, byte[] outputBuffer) =>
        DecompressBytes(input, inputBytes, 0, outputBuffer);

    /// <summary>
    /// Unpacks the payload between the offset and <paramref name="inputBytes"/> to the start of the output and returns the size;
    /// 0 when it is damaged. A payload cut short throws.
    /// </summary>
    public int DecompressBytes(byte[] input, int inputBytes, uint inputBytesOffset, byte[] outputBuffer)
    {
        int start = (int)inputBytesOffset + HeaderSize;
        var header = LZFPayload.Parse(input.AsSpan((int)inputBytesOffset));
        uint size = header.UncompressedDataSize;
        if (!header.IsDataCompressed)
        {
            if (size <= input.Length - start && size <= outputBuffer.Length)
            {
                input.AsSpan(start, (int)size).CopyTo(outputBuffer);
                return (int)size;
            }

            Log.LogWarning(
                "LZF.DecompressBytes() - failed to copy decompressed data to buffer! "
                + $"Input buffer size: {input.Length}, bytes: {inputBytes}, "
                + $"Output buffer size: {outputBuffer.Length}, decompressed bytes count: {size}");
            return 0;
        }

        int written = LzfBlock.Decompress(input.AsSpan(start, inputBytes - start), outputBuffer);
        if (written == size)
            return written;
        Log.LogWarning(
            $"LZF.DecompressBytes() - decompressed data bytes count {written} doesn't match ucompressed data bytes count {size}");
        return 0;
    }

    /// <summary>Stores everything as it is from now on.</summary>
    public void DebugSetCompressionFailEmulation(bool emulate) => debugEmulateCompressionFail = emulate;

    private static byte[] ToArray(int room, Func<byte[], int> fill)
    {
        byte[] buffer = ArrayPool<byte>.Shared.Rent(room);
        try
        {
            return buffer.AsSpan(0, fill(buffer)).ToArray();
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }
}
