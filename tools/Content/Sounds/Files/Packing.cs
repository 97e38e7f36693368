namespace ContentTool.Sounds;

/// <summary>Packs a finished sound and listens to the result, as the encoder now and then spoils what it is given.</summary>
internal static class Packing
{
    /// <summary>From .6 on the encoder tears clear tones apart.</summary>
    private const float LongQuality = .5f, ShortQuality = .4f;

    private const int Tries = 6;
    private const double SmoothSeam = .002;

    public static byte[] Pack(FinishedSound sound)
    {
        // Packing adds a little noise, another one at the end than at the beginning. A loop without a beginning of its own is turned
        // until the two meet.
        int tries = sound.Loops && !sound.IsMusic ? Tries : 1;
        byte[] best = [];
        Stereo? heard = null;
        double least = double.MaxValue;
        for (int i = 0; i < tries && least > SmoothSeam; i++)
        {
            var turned = sound.Sound.Turn(sound.Sound.Length / Tries * i);
            byte[] file = VorbisFile.Write(turned, sound.Loops, sound.IsMusic || sound.Loops ? LongQuality : ShortQuality);
            var back = VorbisFile.Read(file, turned.Length);
            double seam = SoundCheck.SeamOf(back);
            if (seam < least)
                (least, best, heard) = (seam, file, back);
        }

        if (SoundCheck.Find(sound with { Sound = heard! }).ToList() is { Count: > 0 } faults)
            throw new InvalidDataException(string.Join("; ", faults));
        return best;
    }
}
