using System.Buffers.Binary;
using SceneEngine;

namespace TestBed;

/// <summary>Clips that have a length and nothing else.</summary>
public static class TestSound
{
    public static AudioClip Silence(string name, float seconds)
    {
        const int rate = 48000;
        byte[] file = new byte[100];
        "OggS"u8.CopyTo(file);
        "\u0001vorbis"u8.CopyTo(file.AsSpan(28));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), rate);
        BinaryPrimitives.WriteInt64LittleEndian(file.AsSpan(6), (long)(seconds * rate));
        return new AudioClip(name, file);
    }
}
