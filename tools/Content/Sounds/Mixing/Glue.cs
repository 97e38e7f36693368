/*
 * A compressor that works in steps of Stereo.Step samples. Apply first measures the level of each
 * step and the average of the whole, which sets the threshold. Then it follows the levels with a
 * quick rise and a slow fall, asks Pressed how many decibels to take away, and glides the gain of
 * both channels from step to step.
 */
namespace ContentTool.Sounds;

/// <summary>Presses what is louder than the average gently together, so that a piece sounds like one band in one room.</summary>
internal static class Glue
{
    private const double Above = 1, Knee = 6, Ratio = 2, Attack = .02, Release = .3;

    public static void Apply(Stereo sound, bool loop)
    {
        int steps = sound.Length / Stereo.Step;
        double[] levels = new double[steps];
        double all = 0;
        for (int i = 0; i < steps; i++)
        {
            double power = 0;
            for (int j = i * Stereo.Step; j < (i + 1) * Stereo.Step; j++)
                power += sound.Left[j] * sound.Left[j] + sound.Right[j] * sound.Right[j];
            all += power;
            // Halved because Decibels counts amplitudes and this is a power. The small addend
            // keeps silence at -120 dB instead of minus infinity.
            levels[i] = Maths.Decibels(power / Stereo.Step + 1e-12) / 2;
        }

        double threshold = Maths.Decibels(all / sound.Length + 1e-12) / 2 + Above;
        double step = (double)Stereo.Step / Stereo.Rate, up = 1 - Maths.Exp(-step / Attack), down = 1 - Maths.Exp(-step / Release);
        // A whole knee below the threshold nothing is pressed, so the gain starts at 1.
        double level = threshold - Knee, gain = 1;
        // A loop is heard twice, so that it starts in the state in which it ended.
        for (int round = loop ? 0 : 1; round < 2; round++)
        {
            for (int i = 0; i < steps; i++)
            {
                level += (levels[i] - level) * (levels[i] > level ? up : down);
                double next = Maths.Gain(-Pressed(level - threshold));
                if (round == 1)
                {
                    // The last step also takes the samples left over after the whole steps; the
                    // Min below holds the gain steady there.
                    int end = i == steps - 1 ? sound.Length : (i + 1) * Stereo.Step;
                    for (int j = i * Stereo.Step; j < end; j++)
                    {
                        float factor = (float)(gain + (next - gain) * Math.Min(1, (double)(j - i * Stereo.Step) / Stereo.Step));
                        sound.Left[j] *= factor;
                        sound.Right[j] *= factor;
                    }
                }

                gain = next;
            }
        }
    }

    /// <summary>
    /// Nothing below the knee, half of the excess above it, a parabola between that meets both: 0
    /// dB over gives .375, 3 dB gives 1.5, 6 dB gives 3.
    /// </summary>
    private static double Pressed(double over) => (1 - 1 / Ratio) * (over <= -Knee / 2 ? 0 : over >= Knee / 2 ? over : (over + Knee / 2) * (over + Knee / 2) / (2 * Knee));
}
