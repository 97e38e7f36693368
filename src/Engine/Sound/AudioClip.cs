using System.Buffers.Binary;

namespace SceneEngine;

/// <summary>A sound as an Ogg Vorbis file; whoever plays it decodes it.</summary>
public sealed class AudioClip : IAsset
{
    private const int HeaderPage = 28;

    public AudioClip(string name, byte[] file)
    {
        Name = name;
        File = file;
        Length = Measure(name, file);
    }

    public string Name { get; }

    public byte[] File { get; }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    /// <summary>The first page tells the rate, the last one how many samples there are.</summary>
    private static float Measure(string name, ReadOnlySpan<byte> file)
    {
        var mark = "OggS"u8;
        int head = file.Length < HeaderPage + 30 || !file.StartsWith(mark) ? -1 : file[..(HeaderPage + 30)].IndexOf("\u0001vorbis"u8);
        int last = file.LastIndexOf(mark);
        if (head < 0 || last + HeaderPage > file.Length)
            throw new InvalidDataException($"{name} is no sound that can be read");
        int rate = BinaryPrimitives.ReadInt32LittleEndian(file[(head + 12)..]);
        long samples = BinaryPrimitives.ReadInt64LittleEndian(file[(last + 6)..]);
        if (rate <= 0 || samples < 0)
            throw new InvalidDataException($"{name}: the sound is damaged");
        return samples / (float)rate;
    }
}
