/*
 * Measures where a sound has become too quiet to be heard; Trim cuts it there and, if asked, hands
 * the result to Fade, which works in place from the last sample backwards.
 */
namespace ContentTool.Sounds;

/// <summary>Where a sound is over, and how it goes.</summary>
internal static class Ending
{
    private const double Silence = -53;
    private const int FadeLength = 60 * Stereo.Rate / 1000;

    /// <summary>The first sample after which nothing is heard any more beside the loudest part.</summary>
    public static int Find(Stereo sound)
    {
        float peak = 0;
        for (int i = 0; i < sound.Length; i++)
            peak = Math.Max(peak, Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])));
        // Relative to the peak: a peak of .8 gives about .0018. Pure silence gives 0, and because
        // the loop compares with <=, the end then runs down to 0.
        float quiet = peak * (float)Maths.Gain(Silence);
        int end = sound.Length;
        while (end > 0 && Math.Abs(sound.Left[end - 1]) <= quiet && Math.Abs(sound.Right[end - 1]) <= quiet)
            end--;
        return end;
    }

    public static Stereo Trim(Stereo sound, bool fade)
    {
        int end = Find(sound);
        if (!fade)
            return sound.Cut(0, end);
        // The fade gets up to 60 ms after the end, so it reaches into what is heard only if less
        // than that is left.
        var trimmed = sound.Cut(0, Math.Min(sound.Length, end + FadeLength));
        Fade(trimmed);
        return trimmed;
    }

    public static void Fade(Stereo sound)
    {
        int length = Math.Min(FadeLength, sound.Length);
        for (int i = 0; i < length; i++)
        {
            float gain = (float)Maths.Smooth((double)i / length);
            sound.Left[^(i + 1)] *= gain;
            sound.Right[^(i + 1)] *= gain;
        }
    }
}
