/*
 * Renders a note as two slightly detuned strings plus a short finger noise, summed in one rented
 * buffer that is then faded and placed in the stereo output. A string is a circular line about one
 * period long: DrawWave fills it, and AddString reads a sample, adds it to the sound and writes it
 * back filtered. Release has to run after the strings and the finger, because it multiplies what
 * is already in the buffer. The draws come from a Dice seeded per note, so adding or reordering a
 * draw changes the sound.
 */
using System.Buffers;

namespace ContentTool.Sounds;

/// <summary>
/// A plucked string: one period of a wave runs round a loop that swallows a little of it each time. The wave is computed, not
/// drawn by lot, so that every note has the same friendly voice.
/// </summary>
internal sealed class Pluck(Options o) : Instrument(o)
{
    /// <summary>The filters of the loop see so many samples before the start: cold filters click once in every period.</summary>
    private const int WarmUp = 160;

    private readonly double t60 = o.Number("t60", 3), scale = o.Number("scale", .55), ring = o.Number("ring", .3);
    private readonly double pick = o.Number("pick", .25), slope = o.Number("slope", 1.2), bright = o.Number("bright", 8000);
    private readonly double damp = o.Number("damp", .2), thump = o.Number("thump", .05), beat = o.Number("beat", 1);

    public override void Play(IReadOnlyList<Note> notes, Stereo output, ulong seed)
    {
        for (int i = 0; i < notes.Count; i++)
        {
            var note = notes[i];
            int length = (int)((note.Length + ring) * Stereo.Rate);
            // Rent may hand out a longer array with old contents, hence the slice and the Clear
            // before anything is added.
            float[] rented = ArrayPool<float>.Shared.Rent(length);
            var sound = rented.AsSpan(0, length);
            sound.Clear();
            var dice = new Dice(Dice.Seed(seed, i));
            double frequency = Maths.Frequency(note.Key);
            // Two strings close to each other: the second fades sooner and gives the tone its slow breathing.
            AddString(sound, frequency, .75, 1, note.Strength, ref dice);
            AddString(sound, frequency / (1 + .0005 * beat), .35, .45, note.Strength, ref dice);
            AddFinger(sound, frequency, ref dice);
            Release(sound, (int)(note.Length * Stereo.Rate));
            output.Place(sound, (int)(note.Start * Stereo.Rate), PlaceOf(note), Force(note.Strength) * note.Gain);
            ArrayPool<float>.Shared.Return(rented);
        }
    }

    private void AddString(Span<float> sound, double frequency, double level, double lasting, double strength, ref Dice dice)
    {
        double period = Stereo.Rate / frequency, w = 1 / period;
        double b = Math.Min(.9, damp * Maths.Pow(frequency / 440, -.15));
        double sin = Maths.Sin(w), cos = Maths.Cos(w);
        // The low-pass delays the wave too; without taking that off, every note would be flat.
        double delay = period - ArcTan(b * sin / (1 - b * cos)) / (2 * Math.PI * w);
        // Taking off .3 before truncating leaves a rest of .3 to 1.3 samples for the all-pass,
        // which keeps c well inside -1 to 1 and the filter stable. A delay of 100.1 gives whole
        // 99, rest 1.1 and c about -.048.
        int whole = (int)(delay - .3);
        double rest = delay - whole, c = (1 - rest) / (1 + rest);
        // This is the gain of the low-pass at the fundamental. Dividing keep by it stops the
        // fundamental from being damped twice.
        double loss = (1 - b) / Math.Sqrt(1 - 2 * b * cos + b * b);
        double seconds = t60 * lasting * Maths.Pow(220 / frequency, scale);
        // The constant is the base-2 logarithm of 1/1000, so the fundamental drops 60 dB in the
        // given seconds: 440 Hz over 2 seconds is 880 rounds of about .992. The cap holds the loop
        // gain below one, as the low-pass lets the lowest tones through undiminished.
        double keep = Math.Min(.99999, Maths.Exp2(-9.965784284662087 * period / (Stereo.Rate * seconds)) / loss);

        double[] wave = ArrayPool<double>.Shared.Rent(whole + WarmUp);
        DrawWave(wave.AsSpan(0, whole + WarmUp), frequency, level, strength, ref dice);
        double low = 0, beforeIn = 0, beforeOut = 0;
        // Only the filter states matter here; the results are dropped. The loop then starts as if
        // the wave had been running before.
        for (int i = 0; i < WarmUp; i++)
            Turn(wave[i]);
        var line = wave.AsSpan(WarmUp, whole);
        for (int i = 0, at = 0; i < sound.Length; i++)
        {
            double x = line[at];
            line[at] = Turn(x);
            sound[i] += (float)x;
            if (++at == line.Length)
                at = 0;
        }

        ArrayPool<double>.Shared.Return(wave);

        double Turn(double x)
        {
            low = x * (1 - b) + low * b;
            double v = low * keep;
            double turned = c * v + beforeIn - c * beforeOut;
            beforeIn = v;
            beforeOut = turned;
            return turned;
        }
    }

    private void DrawWave(Span<double> wave, double frequency, double level, double strength, ref Dice dice)
    {
        wave.Clear();
        double power = 0, soft = bright * (.35 + .65 * strength);
        for (int k = 1; k <= 48 && k * frequency < .4 * Stereo.Rate; k++)
        {
            // The sine is the effect of the plucking point: with pick .25 the harmonics 4, 8, 12
            // and so on vanish. A stronger note has a flatter slope and a higher soft limit, so it
            // is brighter.
            double a = Math.Abs(Maths.Sin(k * pick / 2)) / Maths.Pow(k, slope + .5 * (.8 - strength)) * Maths.Exp(-k * frequency / soft);
            power += a * a;
            // Turning the phase back by WarmUp samples puts the drawn phase at the first sample of
            // the line, not at the start of the warm-up.
            double turn = k * frequency / Stereo.Rate, phase = dice.Either() * .5 / (2 * Math.PI) - WarmUp * turn;
            double re = a * Maths.Cos(phase), im = a * Maths.Sin(phase), cos = Maths.Cos(turn), sin = Maths.Sin(turn);
            foreach (ref double x in wave)
            {
                x += im;
                (re, im) = (re * cos - im * sin, re * sin + im * cos);
            }
        }

        // Scaling by the summed squares makes the loudness depend on level alone, whatever pick,
        // slope and brightness did to the harmonics.
        double even = level / Math.Sqrt(power);
        foreach (ref double x in wave)
            x *= even;
    }

    private void AddFinger(Span<float> sound, double frequency, ref Dice dice)
    {
        double low = 0, loudness = thump * 3;
        int length = Math.Min(sound.Length, Stereo.Rate / 50);
        for (int i = 0; i < length; i++)
        {
            low += (dice.Either() - low) * Math.Min(.5, frequency / 2500);
            sound[i] += (float)(low * loudness * (1 - (double)i / length));
        }
    }

    private void Release(Span<float> sound, int end)
    {
        int fadeIn = Math.Min(sound.Length, Stereo.Rate / 500);
        for (int i = 0; i < fadeIn; i++)
            sound[i] *= (float)i / fadeIn;
        double gain = 1, fade = Maths.Exp2(-9.965784284662087 / (ring * Stereo.Rate));
        for (int i = end; i < sound.Length; i++)
        {
            // After ring seconds gain has fallen to .001, and the straight line has grown to the
            // same .001, so the sound ends at practically zero instead of with a small click.
            sound[i] *= (float)(gain - .001 * (i - end) / (sound.Length - end));
            gain *= fade;
        }
    }

    /// <summary>For the small angles that occur here.</summary>
    private static double ArcTan(double x)
    {
        // Halving the angle twice makes the series short.
        double y = x / (1 + Math.Sqrt(1 + x * x));
        y /= 1 + Math.Sqrt(1 + y * y);
        double s = y * y;
        // The factor 4 undoes the two halvings: for x = 1, y is about .1989 and the result about
        // .7854, an eighth of a turn.
        return 4 * y * (1 - s * (1 / 3.0 - s * (1 / 5.0 - s * (1 / 7.0 - s * (1 / 9.0 - s / 11)))));
    }
}
