/*
 * Builds a WAV file in memory: a header of 44 bytes, then the left and right samples in turn. All
 * sizes are worked out from the length beforehand, so header and data have to be changed together.
 */
using System.Text;

namespace ContentTool.Sounds;

/// <summary>A sound as plain 16-bit samples, for listening and measuring.</summary>
internal static class WaveFile
{
    public static byte[] Write(Stereo sound)
    {
        int size = sound.Length * 4;
        using var file = new MemoryStream(size + 44);
        using var writer = new BinaryWriter(file);
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        // Counts all that follows this field, hence 44 less the first 8 bytes.
        writer.Write(size + 36);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Stereo.Rate);
        writer.Write(Stereo.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(size);
        for (int i = 0; i < sound.Length; i++)
        {
            writer.Write(Sample(sound.Left[i]));
            writer.Write(Sample(sound.Right[i]));
        }

        return file.ToArray();
    }

    /// <summary>
    /// Without the clamp a sample beyond 1 would not fit a short. The range is -32767 to 32767.
    /// </summary>
    private static short Sample(float value) => (short)Math.Round(Math.Clamp(value, -1f, 1f) * short.MaxValue);
}
