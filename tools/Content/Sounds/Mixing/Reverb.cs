/*
 * A reverb built as a feedback delay network. For each sample, Add sends both channels through a
 * Side, which removes lows, gives the early reflections and smears the sound. It then reads the
 * sixteen lines at their drifting places, dulls and weakens what comes out, mixes the lines with
 * each other and writes the result back together with the new input. Even lines belong to the left
 * ear, odd ones to the right. The memory lives only within one call of Add, so a Reverb holds
 * nothing but its settings.
 */
namespace ContentTool.Sounds;

/// <summary>
/// A room: early reflections, then sixteen delay lines that feed each other. Their reading places wander a little, so that no line
/// rings by itself.
/// </summary>
internal sealed class Reverb
{
    /// <summary>
    /// Size must stay a power of two, as indices wrap with the mask Size - 1.
    /// </summary>
    private const int Lines = 16, Size = 8192;

    /// <summary>
    /// In samples at size 1. The longest must stay last, because the constructor checks only that
    /// one against Size.
    /// </summary>
    private static readonly int[] Lengths = [1187, 1327, 1451, 1559, 1693, 1801, 1933, 2083, 2203, 2339, 2477, 2633, 2791, 2953, 3121, 3307];
    private static readonly double[] EarlyMilliseconds = [7, 13, 21, 31, 43, 57];
    private static readonly float[] EarlyLevels = [.55f, -.45f, .38f, .30f, -.24f, .18f];
    private static readonly int[] Diffusers = [211, 337, 491, 677];

    private readonly double preDelay, highPass, damp, size, seconds;

    public Reverb(double seconds, double size, double damp, double preMilliseconds, double highPass)
    {
        // With these lengths, size may reach about 2.47.
        if (Lengths[^1] * size + 20 > Size)
            throw new ArgumentOutOfRangeException(nameof(size), size, "The room is too large");
        this.seconds = seconds;
        this.size = size;
        this.damp = damp;
        this.highPass = highPass;
        preDelay = preMilliseconds / 1000;
    }

    /// <summary>Adds the room's answer to what is sent into it.</summary>
    public void Add(Stereo send, Stereo output)
    {
        var left = new Side(0, highPass);
        // The right side's diffusers are 23 samples longer and its reflections come 69 samples
        // later, so the ears hear different patterns.
        var right = new Side(23, highPass);
        float[] memory = new float[Lines * Size];
        Span<float> values = stackalloc float[Lines], low = stackalloc float[Lines], keep = stackalloc float[Lines];
        Span<float> back = stackalloc float[Lines], drift = stackalloc float[Lines];
        // The exponent is the base-2 logarithm of 1/1000, so a tone falls by 60 dB in the given
        // seconds. Longer lines lose more on each pass, which makes all fade equally fast: at 48
        // kHz and 2 seconds, the shortest keeps about .918.
        for (int k = 0; k < Lines; k++)
            keep[k] = (float)Maths.Exp2(-9.965784284662087 * Lengths[k] * size / (seconds * Stereo.Rate));
        float open = (float)(1 - Maths.Exp(-2 * Math.PI * damp / Stereo.Rate));
        int pre = (int)(preDelay * Stereo.Rate);
        for (int i = 0; i < output.Length; i++)
        {
            // The sines are worked out only once per step; in between, the places move in a
            // straight line.
            if (i % Stereo.Step == 0)
            {
                double now = (double)i / Stereo.Rate, next = now + (double)Stereo.Step / Stereo.Rate;
                for (int k = 0; k < Lines; k++)
                {
                    back[k] = Reading(k, now);
                    drift[k] = (Reading(k, next) - back[k]) / Stereo.Step;
                }
            }

            float fromLeft = left.Next(i >= pre ? send.Left[i - pre] : 0, out float earlyLeft);
            float fromRight = right.Next(i >= pre ? send.Right[i - pre] : 0, out float earlyRight);
            float sumLeft = 0, sumRight = 0;
            for (int k = 0; k < Lines; k++)
            {
                int whole = (int)back[k];
                float rest = back[k] - whole;
                int at = k * Size;
                // b is one sample older than a, and rest blends the two. The mask also turns
                // negative indices into valid ones, where the memory is still silent at the
                // beginning.
                float a = memory[at + ((i - whole) & (Size - 1))], b = memory[at + ((i - whole - 1) & (Size - 1))];
                back[k] += drift[k];
                low[k] += (a + (b - a) * rest - low[k]) * open;
                float x = low[k] * keep[k];
                values[k] = x;
                float signed = (k & 4) == 0 ? x : -x;
                if ((k & 1) == 0)
                    sumLeft += signed;
                else
                    sumRight += signed;
            }

            Mix(values);
            // Mix makes the sum of squares 16 times as large; .25 takes that back exactly. The
            // loop thus loses only through low and keep, and a larger factor could make it grow
            // without end.
            for (int k = 0; k < Lines; k++)
                memory[k * Size + (i & (Size - 1))] = values[k] * .25f + ((k & 1) == 0 ? fromLeft : fromRight);
            output.Left[i] += earlyLeft * .3f + sumLeft * .35f;
            output.Right[i] += earlyRight * .3f + sumRight * .35f;
        }
    }

    /// <summary>Every line hears all others equally (a Hadamard matrix, before its factor).</summary>
    private static void Mix(Span<float> x)
    {
        // Four rounds of sums and differences replace a 16 by 16 matrix. A lone 1 in the first
        // line ends as 1 in every line.
        for (int half = 1; half < Lines; half *= 2)
        {
            for (int i = 0; i < Lines; i += 2 * half)
            {
                for (int j = i; j < i + half; j++)
                    (x[j], x[j + half]) = (x[j] + x[j + half], x[j] - x[j + half]);
            }
        }
    }

    private float Reading(int line, double now) =>
        (float)(Lengths[line] * size - 10 + 9 * Maths.Sin((.11 + .043 * line) * now + line / 16.0));

    /// <summary>What a sound passes on its way into the lines, one for each ear.</summary>
    private sealed class Side
    {
        private readonly float[] heard = new float[4096];
        private readonly float[][] memories;
        private readonly int[] early;
        private readonly float highPass;
        private float below;
        private int now;

        public Side(int longer, double highPass)
        {
            memories = [.. Diffusers.Select(x => new float[x + longer])];
            early = [.. EarlyMilliseconds.Select(x => (int)(x * Stereo.Rate / 1000) + 3 * longer)];
            this.highPass = (float)(1 - Maths.Exp(-2 * Math.PI * highPass / Stereo.Rate));
        }

        /// <summary>
        /// Call once per sample, in order, as each call moves the shared position now.
        /// </summary>
        public float Next(float x, out float reflections)
        {
            // A slow follower of the input holds the lows, and taking it away leaves the highs.
            below += (x - below) * highPass;
            x -= below;
            heard[now & 4095] = x;
            reflections = 0;
            for (int k = 0; k < early.Length; k++)
                reflections += heard[(now - early[k]) & 4095] * EarlyLevels[k];
            foreach (float[] memory in memories)
            {
                // This slot was written memory.Length samples ago and must be read before it is
                // overwritten. Feeding .62 back and -.62 forward spreads the sound in time but
                // leaves each frequency's level alone.
                int at = now % memory.Length;
                float old = memory[at], inside = x + .62f * old;
                memory[at] = inside;
                x = old - .62f * inside;
            }

            now++;
            return x;
        }
    }
}
