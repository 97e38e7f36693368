using System.Buffers.Binary;
using System.Text.Json;

namespace MapKit;

/// <summary>
/// Tiles in one file with its own directory (version 3). Tiles are numbered along a curve that keeps neighbours close together;
/// a directory entry names a run of tiles with the same content, or a further directory.
/// </summary>
internal sealed class PmTilesArchive : ITileStore
{
    private const int HeaderSize = 127;
    private const int DeepestDirectory = 4;

    private readonly FileStream file;
    private readonly Packed directoryPacking;
    private readonly Packed tilePacking;
    private readonly long leavesStart;
    private readonly long tilesStart;
    private readonly Entry[] root;

    public PmTilesArchive(string path)
    {
        file = new(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0, FileOptions.RandomAccess);
        try
        {
            byte[] header = ReadBytes(0, HeaderSize);
            if (!header.AsSpan().StartsWith("PMTiles\x03"u8))
                throw new InvalidDataException($"{path} is no tile archive of version 3");
            long Number(int offset) => BinaryPrimitives.ReadInt64LittleEndian(header.AsSpan(offset));
            directoryPacking = (Packed)header[97];
            tilePacking = (Packed)header[98];
            if (header[99] != 1)
                throw new InvalidDataException($"{path} holds pictures, not vector tiles");
            FinestLevel = header[101];
            leavesStart = Number(40);
            tilesStart = Number(56);
            root = ReadDirectory(Number(8), Number(16));
            using var metadata = JsonDocument.Parse(Unpack(ReadBytes(Number(24), Number(32)), directoryPacking));
            Credit = metadata.RootElement.ValueKind == JsonValueKind.Object
                && metadata.RootElement.TryGetProperty("attribution", out var credit)
                && credit.ValueKind == JsonValueKind.String
                    ? credit.GetString()!
                    : "";
        }
        catch (Exception ex) when (ex is JsonException or InvalidOperationException)
        {
            file.Dispose();
            throw new InvalidDataException($"{path} has broken metadata: {ex.Message}", ex);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    private enum Packed : byte
    {
        Unknown = 0,
        Plain = 1,
        Gzip = 2,
        Brotli = 3,
    }

    public string Credit { get; }

    public int FinestLevel { get; }

    public byte[]? Read(TileId tile)
    {
        ulong number = NumberOnCurve(tile);
        var directory = root;
        for (int depth = 0; depth < DeepestDirectory; depth++)
        {
            int index = Array.FindLastIndex(directory, x => x.FirstTile <= number);
            if (index < 0)
                return null;
            var entry = directory[index];
            if (entry.RunLength > 0)
                return number - entry.FirstTile < entry.RunLength ? Unpack(ReadBytes(tilesStart + entry.Offset, entry.Length), tilePacking) : null;
            directory = ReadDirectory(leavesStart + entry.Offset, entry.Length);
        }

        throw new InvalidDataException("The archive's directories lead nowhere");
    }

    public void Dispose() => file.Dispose();

    /// <summary>All coarser levels come first; inside a level the tiles follow a Hilbert curve.</summary>
    private static ulong NumberOnCurve(TileId tile)
    {
        ulong number = ((1UL << (2 * tile.Level)) - 1) / 3;
        int x = tile.X;
        int y = tile.Y;
        for (int half = 1 << tile.Level >> 1; half > 0; half >>= 1)
        {
            int right = (x & half) != 0 ? 1 : 0;
            int lower = (y & half) != 0 ? 1 : 0;
            number += (ulong)half * (ulong)half * (ulong)((3 * right) ^ lower);
            if (lower == 0)
            {
                if (right == 1)
                {
                    x = half - 1 - (x & (half - 1));
                    y = half - 1 - (y & (half - 1));
                }

                (x, y) = (y, x);
            }
        }

        return number;
    }

    private static byte[] Unpack(byte[] bytes, Packed packing) => packing switch
    {
        Packed.Plain or Packed.Unknown => bytes,
        Packed.Gzip => Packing.Gunzip(bytes),
        Packed.Brotli => Packing.Unbrotli(bytes),
        _ => throw new InvalidDataException($"The archive is packed in a way ({packing}) that cannot be read"),
    };

    private Entry[] ReadDirectory(long offset, long length)
    {
        var reader = new FieldReader(Unpack(ReadBytes(offset, length), directoryPacking));
        ulong count = reader.Number();
        if (count > (ulong)reader.BytesLeft / 4)
            throw new InvalidDataException($"{count} entries announced, {reader.BytesLeft} bytes left");
        var entries = new Entry[count];
        ulong tile = 0;
        foreach (ref var entry in entries.AsSpan())
            entry.FirstTile = tile += reader.Number();
        foreach (ref var entry in entries.AsSpan())
            entry.RunLength = reader.Number();
        foreach (ref var entry in entries.AsSpan())
            entry.Length = (long)reader.Number();
        for (int i = 0; i < entries.Length; i++)
        {
            // Zero stands for "right behind the one before".
            long offsetPlusOne = (long)reader.Number();
            entries[i].Offset = offsetPlusOne > 0 ? offsetPlusOne - 1 : i > 0 ? entries[i - 1].Offset + entries[i - 1].Length : 0;
        }

        return entries;
    }

    private byte[] ReadBytes(long offset, long length)
    {
        if (offset < 0 || length < 0 || offset > file.Length - length)
            throw new InvalidDataException($"The archive ends before {offset} + {length}");
        byte[] bytes = new byte[length];
        int done = 0;
        while (done < bytes.Length)
        {
            int read = RandomAccess.Read(file.SafeFileHandle, bytes.AsSpan(done), offset + done);
            if (read == 0)
                throw new InvalidDataException($"The archive ends at {offset + done}");
            done += read;
        }

        return bytes;
    }

    private struct Entry
    {
        public ulong FirstTile;
        public ulong RunLength;
        public long Offset;
        public long Length;
    }
}
