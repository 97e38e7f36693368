/*
 * Splits a sound into blocks of 8192 samples, transforms each and sums the power of its
 * frequencies by octave. Measure fills the shared arrays anew for each block, and Transform
 * replaces them in place with the spectrum. The powers add up over all blocks, so the levels grow
 * with the length of the sound; what can be compared is the octaves with one another.
 */
namespace ContentTool.Sounds;

/// <summary>How much of a sound lies in each octave.</summary>
internal static class Spectrum
{
    private const int Size = 8192;

    /// <summary>The middle of each octave band, in Hz.</summary>
    public static IReadOnlyList<double> Octaves { get; } = [63, 125, 250, 500, 1000, 2000, 4000, 8000, 16000];

    /// <summary>The level of each octave in decibels.</summary>
    public static double[] Measure(Stereo sound)
    {
        double[] re = new double[Size], im = new double[Size], power = new double[Octaves.Count];
        // Fades each block in and out, so that its cut edges don't spread power over other
        // octaves.
        double[] window = [.. Enumerable.Range(0, Size).Select(x => .5 - .5 * Maths.Cos((x + .5) / Size))];
        for (int start = 0; start < sound.Length; start += Size)
        {
            // The right channel rides along as the imaginary part: the two halves of the result together hold the power of both.
            for (int i = 0; i < Size; i++)
            {
                bool there = start + i < sound.Length;
                re[i] = there ? sound.Left[start + i] * window[i] : 0;
                im[i] = there ? sound.Right[start + i] * window[i] : 0;
            }

            Transform(re, im);
            // Starts at 1 to leave out the constant offset.
            for (int i = 1; i < Size; i++)
            {
                // Entries i and Size - i stand for the same frequency, one in each half.
                double frequency = (double)Math.Min(i, Size - i) * Stereo.Rate / Size;
                // Each band reaches half an octave to both sides: 1000 Hz gives 0 + 4, the fifth
                // octave, and 20 Hz gives -6 + 4, which is left out.
                int octave = (int)Math.Round(Maths.Log2(frequency / 1000)) + 4;
                if (octave >= 0 && octave < power.Length)
                    power[octave] += re[i] * re[i] + im[i] * im[i];
            }
        }

        return [.. power.Select(x => Maths.Decibels(x + 1e-20) / 2)];
    }

    /// <summary>
    /// A forward Fourier transform without scaling. It works only while Size is a power of two.
    /// </summary>
    private static void Transform(double[] re, double[] im)
    {
        // j counts as i does but with its bits reversed: 1 goes with 4096, 2 with 2048. Swapping
        // only when i < j keeps a pair from being swapped back.
        for (int i = 1, j = 0; i < Size; i++)
        {
            int bit = Size / 2;
            for (; (j & bit) != 0; bit /= 2)
                j ^= bit;
            j |= bit;
            if (i < j)
            {
                (re[i], re[j]) = (re[j], re[i]);
                (im[i], im[j]) = (im[j], im[i]);
            }
        }

        for (int half = 1; half < Size; half *= 2)
        {
            // The factor turns by half a circle divided by half for each k, by repeated
            // multiplication instead of a new sine each time.
            double cos = Maths.Cos(.5 / half), sin = -Maths.Sin(.5 / half), wr = 1, wi = 0;
            for (int k = 0; k < half; k++)
            {
                for (int i = k; i < Size; i += 2 * half)
                {
                    int j = i + half;
                    double x = re[j] * wr - im[j] * wi, y = re[j] * wi + im[j] * wr;
                    (re[j], im[j]) = (re[i] - x, im[i] - y);
                    (re[i], im[i]) = (re[i] + x, im[i] + y);
                }

                (wr, wi) = (wr * cos - wi * sin, wr * sin + wi * cos);
            }
        }
    }
}
