using System.Runtime.InteropServices;
using LibCore.Files;
using LibCore.Serialization;

namespace LibCore.Compression;

/// <summary>Whole files, bundles of files and texts as payloads.</summary>
public sealed partial class LZF
{
    public void CompressFiles(string outputPath, FileInfo[] inputFiles) =>
        CompressFiles(outputPath, [.. inputFiles.Select(x => x.FullName)]);

    /// <summary>Packs the files into one: their number, then each one's name and payload.</summary>
    public void CompressFiles(string outputPath, string[] inputPaths)
    {
        var buffer = new MemoryStream();
        using var writer = new BinaryWriter(buffer);
        writer.Write(inputPaths.Length);
        foreach (string path in inputPaths)
        {
            writer.Write(Path.GetFileName(path));
            writer.WriteByteArray(CompressBytes(File.ReadAllBytes(path)));
        }

        SafeFile.Write(outputPath, buffer.ToArray());
    }

    public List<OutputFile> DecompressFiles(string inputPath) => DecompressFiles(File.ReadAllBytes(inputPath));

    /// <summary>A damaged entry comes back empty, and so does an empty one.</summary>
    public List<OutputFile> DecompressFiles(byte[] inputBytes)
    {
        using var reader = new BinaryReader(new MemoryStream(inputBytes, writable: false));
        int count = reader.ReadCount();
        var files = new List<OutputFile>();
        for (int i = 0; i < count; i++)
        {
            string name = reader.ReadString();
            byte[]? payload = reader.ReadByteArray();
            files.Add(new OutputFile(name, payload is { Length: > 0 } ? DecompressBytes(payload) : []));
        }

        return files;
    }

    public void CompressFile(string path) => ActOnFile(path, CompressBytes);

    public void DecompressFile(string path) => ActOnFile(path, DecompressBytes);

    /// <summary>The payload of the text, its bytes taken as characters again.</summary>
    public string CompressString(string input)
    {
        byte[] bytes = MemoryMarshal.AsBytes(input.AsSpan()).ToArray();
        byte[] payload = CompressBytes(bytes);
        if (payload.Length % 2 != 0)
        {
            // Half a character can't be kept. Stored data bears a byte more behind it.
            payload = new byte[HeaderSize + bytes.Length + 1];
            new LZFPayload(bytes.Length, false).Write(payload, 0);
            bytes.CopyTo(payload, HeaderSize);
        }

        return new string(MemoryMarshal.Cast<byte, char>(payload));
    }

    public string DecompressString(string input) => input.Length == 0
        ? ""
        : new string(MemoryMarshal.Cast<byte, char>(DecompressBytes(MemoryMarshal.AsBytes(input.AsSpan()).ToArray())));

    // What can't be packed or unpacked stays as it is: an empty result would wipe the file.
    private static void ActOnFile(string path, Func<byte[], byte[]> transform)
    {
        byte[] result = transform(File.ReadAllBytes(path));
        if (result.Length == 0)
            throw new InvalidDataException($"{path} is empty, too large or damaged");
        SafeFile.Write(path, result);
    }

    /// <summary>One file of a bundle.</summary>
    public sealed record OutputFile(string filename, byte[] bytes);
}
