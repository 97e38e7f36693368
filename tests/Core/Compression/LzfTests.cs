/*
 * Packs and unpacks bytes, files and texts with LZF and compares what comes back. A payload is a
 * header of five bytes, the unpacked size with its highest byte first and then a flag, followed by
 * the block. Where liblzf is installed, each side also has to read the other's blocks, without
 * that header. Damaged payloads are built with Header, and the log is counted to see that they
 * were reported.
 */
using System.Runtime.InteropServices;
using System.Text;
using LibCore.Compression;

namespace CoreTests.Compression;

public sealed class LzfTests
{
    private readonly LZF codec = new();

    public static TheoryData<byte[]> Samples()
    {
        // A fixed seed gives the same samples in each run, so a failure can be repeated.
        var random = new Random(7);
        byte[] noise = new byte[70_000];
        random.NextBytes(noise);
        string words = string.Concat(Enumerable.Range(0, 9000).Select(i => $"{{\"Level\":{i % 40},\"DataRef\":{random.Next(300)}}},"));
        // The first repeat of 300 bytes starts 8192 bytes after its source, the farthest that the
        // 13 bits of an LZF distance can reach. The last one can be found 8191 bytes back.
        byte[] farBack = [.. noise[..8192], .. noise[..300], .. noise[..8191], .. noise[..300]];
        // The shortest sample has 41 bytes, one more than the 40 that are stored unpacked, because
        // the tests expect packed blocks.
        return new(Enumerable.Range(0, 41).Select(x => (byte)x).ToArray(), new byte[100_000], noise, Encoding.UTF8.GetBytes(words), farBack);
    }

    [Theory]
    [MemberData(nameof(Samples))]
    public void What_is_packed_comes_back(byte[] bytes)
    {
        byte[] payload = codec.CompressBytes(bytes);
        // The flag is 1 even for noise, which does not get smaller by packing.
        Assert.Equal(1, payload[4]);
        Assert.Equal(bytes, codec.DecompressBytes(payload));
    }

    [Theory]
    [MemberData(nameof(Samples))]
    public void The_original_library_reads_our_blocks_and_we_read_its(byte[] bytes)
    {
        Assert.SkipUnless(NativeLibrary.TryLoad("liblzf.so.1", out nint library), "liblzf1 is not installed");
        // This handle only tells whether the library exists; DllImport loads it again by itself.
        NativeLibrary.Free(library);

        byte[] ours = codec.CompressBytes(bytes)[5..];
        // The spare byte gives a block that unpacks to one byte too many room to show it in the
        // returned length.
        byte[] unpacked = new byte[bytes.Length + 1];
        Assert.Equal((uint)bytes.Length, Native.Decompress(ours, (uint)ours.Length, unpacked, (uint)unpacked.Length));
        Assert.Equal(bytes, unpacked[..bytes.Length]);

        // Noise grows by one byte for every 32, from 70,000 to about 72,188, and lzf_compress
        // returns 0 when the output does not fit.
        byte[] theirs = new byte[bytes.Length * 2];
        int written = (int)Native.Compress(bytes, (uint)bytes.Length, theirs, (uint)theirs.Length);
        Assert.Equal(bytes, codec.DecompressBytes([.. Header(bytes.Length, 1), .. theirs[..written]]));
    }

    [Fact]
    public void Tiny_data_is_stored_as_it_is()
    {
        byte[] forty = [.. Enumerable.Repeat((byte)9, 40)];
        Assert.Equal([0, 0, 0, 40, 0, .. forty], codec.CompressBytes(forty));
        // A flag of 2 is read like 0: the bytes after the header are taken as they are.
        Assert.Equal(forty, codec.DecompressBytes([0, 0, 0, 40, 2, .. forty]));
        Assert.Empty(codec.CompressBytes([]));
    }

    [Fact]
    public void Damaged_data_gives_nothing_and_says_so() => TestGame.Run(game =>
    {
        byte[] payload = codec.CompressBytes(new byte[500]);
        // The block unpacks to 500 bytes, so a size of 499 is too small for it. In the last case
        // 0x20, 5 asks for 3 bytes from 6 places back, before anything has been written.
        foreach (byte[] bent in new byte[][]
        {
            [.. Header(499, 1), .. payload[5..]],
            [.. Header(-1, 1), .. payload[5..]],
            [.. Header(-1, 0), .. payload[5..]],
            [.. Header(500, 1), 0x20, 5],
        })
        {
            Assert.Empty(codec.DecompressBytes(bent));
        }

        // One line for each bent payload, counted before the calls below can add their own.
        Assert.Equal(4, game.Log.Lines.Count(x => x.Contains("LZF.DecompressBytes() - ", StringComparison.Ordinal)));
        Assert.Empty(codec.CompressBytes(new byte[LZF.MAX_UNCOMPRESSED_DATA_SIZE]));
        // Data that breaks off throws instead of giving an empty result, whether the flag is
        // missing or the last byte of the block.
        Assert.Throws<IndexOutOfRangeException>(() => codec.DecompressBytes(payload[..4]));
        Assert.Throws<IndexOutOfRangeException>(() => codec.DecompressBytes(payload[..^1]));
    });

    [Fact]
    public void Files_and_texts_survive_packing()
    {
        string folder = Directory.CreateTempSubdirectory("lzf").FullName;
        try
        {
            string[] paths = [Path.Combine(folder, "a.txt"), Path.Combine(folder, "b.txt")];
            LibCore.Files.SafeFile.Write(paths[0], new byte[1000]);
            LibCore.Files.SafeFile.Write(paths[1], "short"u8);
            string bundle = Path.Combine(folder, "bundle");
            codec.CompressFiles(bundle, paths);
            Assert.Equal(["a.txt:1000", "b.txt:5"], codec.DecompressFiles(bundle).Select(x => $"{x.filename}:{x.bytes.Length}"));

            codec.CompressFile(paths[0]);
            // The file is replaced by its payload, which is at least as long as the header of 5
            // bytes.
            Assert.InRange(new FileInfo(paths[0]).Length, 5, 100);
            codec.DecompressFile(paths[0]);
            Assert.Equal(1000, new FileInfo(paths[0]).Length);

            // No payload: the file must not be emptied.
            Assert.Throws<InvalidDataException>(() => codec.DecompressFile(paths[0]));
            // The plain file's zeros read as a header with size 0 and flag 0, and its content has
            // to outlive the exception.
            Assert.Equal(1000, new FileInfo(paths[0]).Length);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }

        // These letters take two bytes each in UTF-8 and UTF-16 alike, so the lengths run across
        // the limit of 40 bytes at 20 letters.
        for (int length = 0; length < 90; length++)
        {
            string text = string.Concat(Enumerable.Range(0, length).Select(i => (char)(0x430 + i * i % 7)));
            Assert.Equal(text, codec.DecompressString(codec.CompressString(text)));
        }
    }

    /// <summary>
    /// Header(500, 1) gives 0, 0, 1, 244, 1, and a size of -1 gives four bytes of 255.
    /// </summary>
    private static byte[] Header(int size, byte flag) =>
        [(byte)(size >> 24), (byte)(size >> 16), (byte)(size >> 8), (byte)size, flag];

    /// <summary>
    /// Both functions return the number of bytes written, or 0 when they fail.
    /// </summary>
    private static class Native
    {
        [DllImport("liblzf.so.1", EntryPoint = "lzf_compress")]
        public static extern uint Compress(byte[] input, uint inputLength, byte[] output, uint outputLength);

        [DllImport("liblzf.so.1", EntryPoint = "lzf_decompress")]
        public static extern uint Decompress(byte[] input, uint inputLength, byte[] output, uint outputLength);
    }
}
