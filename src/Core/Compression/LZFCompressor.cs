/*
 * Passes each call straight to one LZF instance, so its limits, its logging and its empty or 0
 * results apply here unchanged.
 */
namespace LibCore.Compression;

/// <summary>The LZF payload as a general compressor.</summary>
public sealed class LZFCompressor : ICompressor
{
    private readonly LZF lzf = new();

    public byte[] Compress(byte[] bytes) => lzf.CompressBytes(bytes);

    public byte[] Compress(byte[] bytes, int bytesCount) => lzf.CompressBytes(bytes, bytesCount);

    public byte[] Decompress(byte[] bytes) => lzf.DecompressBytes(bytes);

    public byte[] Decompress(byte[] bytes, int bytesCount) => lzf.DecompressBytes(bytes, bytesCount);

    /// <summary>
    /// Returns the index just past the payload, not its length: 10 bytes at offset 3 give 3 + 5 +
    /// 10 = 18.
    /// </summary>
    public int Compress(byte[] srcBuffer, int srcBytesCount, byte[] dstBuffer, uint dstBytesOffset) =>
        lzf.CompressBytes(srcBuffer, srcBytesCount, dstBuffer, dstBytesOffset);

    public int Decompress(byte[] srcBuffer, int srcBytesCount, uint srcBytesOffset, byte[] dstBuffer) =>
        lzf.DecompressBytes(srcBuffer, srcBytesCount, srcBytesOffset, dstBuffer);
}
