/*
 * A limiter that sees peaks coming. Peaks estimates the highest value at and between the samples,
 * and Apply turns each one above the ceiling into a wanted gain, spread over a window around it.
 * Press smooths these gains with a bell as wide as that window and multiplies both channels by
 * them, so the balance between left and right stays. With loop set, each index wraps round the
 * seam.
 */
namespace ContentTool.Sounds;

/// <summary>Keeps the peaks, those between the samples too, below a ceiling. The gain bends down before a peak and back after it.</summary>
internal static class Limiter
{
    private const int Window = 6 * Stereo.Rate / 1000, Taps = 12;

    /// <summary>
    /// Weights for the points one, two and three quarters of the way from a sample to the next.
    /// </summary>
    private static readonly float[][] Between = [.. Enumerable.Range(1, 3).Select(DrawTaps)];

    public static void Apply(Stereo sound, double ceilingDecibels, bool loop)
    {
        double ceiling = Maths.Gain(ceilingDecibels);
        float[] peaks = Peaks(sound, loop, (float)(ceiling / 2));
        float[] wanted = new float[sound.Length];
        Array.Fill(wanted, 1);
        bool any = false;
        for (int i = 0; i < peaks.Length; i++)
        {
            if (peaks[i] <= ceiling)
                continue;
            any = true;
            float gain = (float)(ceiling / peaks[i]);
            // The lowest gain is spread as far as the bell in Press reaches. At the peak the bell
            // then sees only values no higher than this gain, so its average cannot be higher
            // either. A peak of 1.2 under a ceiling of .84 asks for .7 across the whole window.
            for (int j = i - Window / 2; j <= i + Window / 2; j++)
            {
                int at = loop ? (j + wanted.Length) % wanted.Length : Math.Clamp(j, 0, wanted.Length - 1);
                wanted[at] = Math.Min(wanted[at], gain);
            }
        }

        if (any)
            Press(sound, wanted, loop);
    }

    /// <summary>The highest peak in decibels.</summary>
    public static double Peak(Stereo sound, bool loop) => Maths.Decibels(Peaks(sound, loop, .3f).Max() + 1e-9);

    private static void Press(Stereo sound, float[] wanted, bool loop)
    {
        // The weights sum to 1, so a stretch of equal gains keeps its value.
        float[] bell = [.. Enumerable.Range(0, Window + 1).Select(x => (float)((1 - Maths.Cos((double)(x + 1) / (Window + 2))) / (Window + 2)))];
        float[] gains = new float[wanted.Length];
        int pressed = 0;
        // The start lies a window before the first sample, so that the counter already knows what
        // the first window holds.
        for (int i = -Window; i < wanted.Length; i++)
        {
            // Only where the window holds something to press is there anything to work out.
            if (At(i + Window / 2) < 1)
                pressed = Window + 1;
            if (i >= 0)
            {
                float gain = 1;
                if (pressed > 0)
                {
                    gain = 0;
                    for (int j = 0; j < bell.Length; j++)
                        gain += bell[j] * At(i + j - Window / 2);
                }

                gains[i] = gain;
            }

            pressed--;
        }

        for (int i = 0; i < gains.Length; i++)
        {
            sound.Left[i] *= gains[i];
            sound.Right[i] *= gains[i];
        }

        float At(int i) => wanted[loop ? (i + 2 * wanted.Length) % wanted.Length : Math.Clamp(i, 0, wanted.Length - 1)];
    }

    /// <summary>The highest value at and after each sample, at four times the rate. Below <paramref name="quiet"/> nothing can rise above the ceiling in between.</summary>
    private static float[] Peaks(Stereo sound, bool loop, float quiet)
    {
        float[] peaks = new float[sound.Length];
        foreach (float[] channel in new[] { sound.Left, sound.Right })
        {
            for (int i = 0; i < channel.Length; i++)
            {
                // The last sample is followed by the first in a loop, otherwise by itself.
                int next = i + 1 < channel.Length ? i + 1 : loop ? 0 : i;
                float peak = Math.Abs(channel[i]);
                if (Math.Max(peak, Math.Abs(channel[next])) > quiet)
                {
                    foreach (float[] taps in Between)
                    {
                        float sum = 0;
                        // Away from the edges no index can fall outside, so the quick loop needs
                        // no checks. Near them a loop wraps and other sounds count as silent
                        // beyond their ends.
                        if (i >= Taps && i < channel.Length - Taps)
                        {
                            for (int k = 0; k < Taps; k++)
                                sum += taps[k] * channel[i + k - Taps / 2 + 1];
                        }
                        else
                        {
                            for (int k = 0; k < Taps; k++)
                            {
                                int at = i + k - Taps / 2 + 1;
                                if (loop)
                                    at = (at + channel.Length) % channel.Length;
                                sum += at >= 0 && at < channel.Length ? taps[k] * channel[at] : 0;
                            }
                        }

                        peak = Math.Max(peak, Math.Abs(sum));
                    }
                }

                // The louder channel decides for both.
                peaks[i] = Math.Max(peaks[i], peak);
            }
        }

        return peaks;
    }

    private static float[] DrawTaps(int quarter)
    {
        double[] taps = new double[Taps];
        for (int k = 0; k < Taps; k++)
        {
            // The distance from the wanted point to each tap's sample: for the first quarter, tap
            // 5 lies at -.25 and tap 6 at .75. It is never 0, as quarter runs from 1 to 3, so the
            // division below holds.
            double x = k - Taps / 2 + 1 - quarter / 4.0;
            taps[k] = Maths.Sin(x / 2) / (Math.PI * x) * (.5 + .5 * Maths.Cos(x / (Taps + 1)));
        }

        // Scaled to a sum of 1, so that a constant signal comes out unchanged.
        double sum = taps.Sum();
        return [.. taps.Select(x => (float)(x / sum))];
    }
}
