/*
 * Contract for codecs: some overloads hand back an array, the others fill a buffer of the caller's
 * and return a number.
 */
namespace LibCore.Compression;

/// <summary>Packs bytes and unpacks them.</summary>
public interface ICompressor
{
    byte[] Compress(byte[] bytes);

    byte[] Compress(byte[] bytes, int bytesCount);

    byte[] Decompress(byte[] bytes);

    byte[] Decompress(byte[] bytes, int bytesCount);

    int Compress(byte[] srcBuffer, int srcBytesCount, byte[] dstBuffer, uint dstBytesOffset);

    int Decompress(byte[] srcBuffer, int srcBytesCount, uint srcBytesOffset, byte[] dstBuffer);
}
