using NVorbis;
using OggVorbisEncoder;

namespace ContentTool.Sounds;

/// <summary>Packs a sound as Ogg Vorbis, so that it comes out again with exactly its length: loops depend on that.</summary>
internal static class VorbisFile
{
    /// <summary>The encoder swallows the first samples, and looks ahead beyond the last.</summary>
    private const int Lost = 1024, LookAhead = Stereo.Rate, Portion = 1024;

    /// <summary>The encoder is not safe on several threads at once.</summary>
    private static readonly Lock OneAtATime = new();

    public static byte[] Write(Stereo sound, bool loops, float quality)
    {
        lock (OneAtATime)
            return Encode(sound, loops, quality);
    }

    /// <summary>
    /// What a player gets out of a packed sound. Some decoders hand out the rest of the last block too, so the length that the file
    /// names is where to cut.
    /// </summary>
    public static Stereo Read(byte[] file, int length)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        float[] portion = new float[2 * Stereo.Rate];
        List<float> left = [], right = [];
        for (int read; left.Count < length && (read = reader.ReadSamples(portion, 0, Math.Min(portion.Length, 2 * (length - left.Count)))) > 0;)
        {
            for (int i = 0; i < read; i += 2)
            {
                left.Add(portion[i]);
                right.Add(portion[i + 1]);
            }
        }

        return left.Count >= length
            ? new Stereo([.. left[..length]], [.. right[..length]])
            : throw new InvalidDataException($"only {left.Count} of {length} samples came back when it was packed");
    }

    private static byte[] Encode(Stereo sound, bool loops, float quality)
    {
        var info = VorbisInfo.InitVariableBitRate(2, Stereo.Rate, quality);
        var pages = new OggStream(1);
        using var file = new MemoryStream();
        pages.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        pages.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        pages.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        Flush(force: true);

        var encoder = ProcessingState.Create(info);
        float[][] portion = [new float[Portion], new float[Portion]];
        bool begun = false;
        for (int start = -Lost; start < sound.Length + LookAhead && !pages.Finished; start += Portion)
        {
            for (int i = 0; i < Portion; i++)
            {
                portion[0][i] = At(sound.Left, start + i);
                portion[1][i] = At(sound.Right, start + i);
            }

            encoder.WriteData(portion, Portion, 0);
            while (!pages.Finished && encoder.PacketOut(out var packet))
            {
                // The position of the last packet tells a player where the sound ends.
                bool last = packet.GranulePosition >= sound.Length;
                pages.PacketIn(new OggPacket(packet.PacketData, last, Math.Min(packet.GranulePosition, sound.Length), packet.PacketNumber));
                // The first packet with sound has a page of its own: on a single page no player could tell where to cut.
                Flush(force: last || (!begun && packet.GranulePosition > 0));
                begun |= packet.GranulePosition > 0;
            }
        }

        if (!pages.Finished)
            throw new InvalidOperationException("The encoder gave less than it was fed");
        return file.ToArray();

        float At(float[] channel, int i) =>
            loops ? channel[(i + channel.Length) % channel.Length] : i >= 0 && i < channel.Length ? channel[i] : 0;

        void Flush(bool force)
        {
            while (pages.PageOut(out var page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
