/*
 * Second-order filters that run over a stereo sound with the left channel in the first half of a
 * vector and the right in the second. The factory methods work out the coefficients, and Read
 * picks among them from a line of text. Apply filters a whole buffer through Next, which takes one
 * sample pair. The memory lies in a State owned by the caller, so one filter can serve several
 * signals, each with its own State.
 */
using System.Runtime.Intrinsics;

namespace ContentTool.Sounds;

/// <summary>A filter for finished sounds, both channels side by side.</summary>
internal sealed class Equalizer
{
    private readonly double b0, b1, b2, a1, a2;

    /// <summary>
    /// Dividing by a0 here spares Next a division for each sample.
    /// </summary>
    private Equalizer(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    /// <summary>The ear's lesser care for low tones and greater for high ones, as EBU R 128 has it for 48 kHz.</summary>
    public static IReadOnlyList<Equalizer> Ear { get; } =
    [
        new(1.53512485958697, -2.69169618940638, 1.19839281085285, 1, -1.69065929318241, .73248077421585),
        new(1, -2, 1, 1, -1.99004745483398, .99007225036621),
    ];

    public static Equalizer Peak(double frequency, double q, double decibels)
    {
        // Angles are in turns, hence no 2 pi. The halved decibels make a the root of the gain: at
        // the middle frequency the filter gives a * a, so 6 dB means a = 1.41 and a gain of 2.
        double a = Maths.Gain(decibels / 2), w = frequency / Stereo.Rate, alpha = Maths.Sin(w) / (2 * q), cos = Maths.Cos(w);
        return new Equalizer(1 + alpha * a, -2 * cos, 1 - alpha * a, 1 + alpha / a, -2 * cos, 1 - alpha / a);
    }

    public static Equalizer HighPass(double frequency, double q)
    {
        double w = frequency / Stereo.Rate, alpha = Maths.Sin(w) / (2 * q), cos = Maths.Cos(w);
        // The first three coefficients sum to 0, so a constant offset vanishes, while the highest
        // frequencies pass with gain 1.
        return new Equalizer((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Equalizer LowPass(double frequency, double q)
    {
        double w = frequency / Stereo.Rate, alpha = Maths.Sin(w) / (2 * q), cos = Maths.Cos(w);
        return new Equalizer((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary><c>eq=hp:110:.7,pk:1400:.8:-2</c></summary>
    public static IEnumerable<Equalizer> Read(string text, Options options)
    {
        foreach (string filter in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = filter.Split(':');
            double[] numbers = [.. parts[1..].Select(options.ToNumber)];
            // "pk:1400:.8:-2" has three numbers and becomes Peak(1400, .8, -2). A known name with
            // the wrong count of numbers ends in the error too, which appears only when the result
            // is enumerated.
            yield return (parts[0], numbers.Length) switch
            {
                ("hp", 2) => HighPass(numbers[0], numbers[1]),
                ("lp", 2) => LowPass(numbers[0], numbers[1]),
                ("pk", 3) => Peak(numbers[0], numbers[1], numbers[2]),
                _ => throw options.Error($"unknown filter \"{filter}\""),
            };
        }
    }

    /// <summary>Filters in place. What goes round is heard once before from <paramref name="runUp"/> samples before its end, so that no seam appears.</summary>
    public void Apply(Stereo sound, int runUp = 0)
    {
        var state = default(State);
        // This must come before the loop below, which overwrites the end with filtered samples.
        // runUp may not exceed the length; 0 starts from silence.
        for (int i = sound.Length - runUp; i < sound.Length; i++)
            Next(ref state, sound.Left[i], sound.Right[i]);
        for (int i = 0; i < sound.Length; i++)
        {
            var y = Next(ref state, sound.Left[i], sound.Right[i]);
            sound.Left[i] = (float)y[0];
            sound.Right[i] = (float)y[1];
        }
    }

    public Vector128<double> Next(ref State state, double left, double right)
    {
        var x = Vector128.Create(left, right);
        var y = x * b0 + state.First;
        // First needs the Second of the previous sample, so it has to be set before Second
        // changes.
        state.First = x * b1 - y * a1 + state.Second;
        state.Second = x * b2 - y * a2;
        return y;
    }

    public struct State
    {
        public Vector128<double> First, Second;
    }
}
