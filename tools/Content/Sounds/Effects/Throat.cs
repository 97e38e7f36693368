/*
 * Computes a voice sample by sample: a saw mixed with noise is softened by a simple low-pass,
 * feeds four band filters side by side, and their sum goes through a high-pass. Pitch, vibrato and
 * the filters are set once per Stereo.Step, while the source runs on every sample. Shape moves the
 * four bands from vowel to vowel over the length of the sound.
 */
namespace ContentTool.Sounds;

/// <summary>
/// The voice of a creature: a buzz and some breath pass four moving resonances, as in a throat that goes from vowel to vowel. Beginning
/// with a closed mouth ("m") makes it sound alive.
/// </summary>
internal sealed class Throat : Layer
{
    /// <summary>
    /// Four resonances each, in hertz. Shape pairs them by index with Sharpness and Levels, so all
    /// these arrays must keep the same length.
    /// </summary>
    private static readonly Dictionary<char, double[]> Vowels = new()
    {
        ['a'] = [850, 1350, 2800, 3900],
        ['e'] = [560, 1950, 2700, 3800],
        ['i'] = [330, 2400, 3200, 4000],
        ['o'] = [520, 950, 2600, 3600],
        ['u'] = [350, 780, 2350, 3500],
        ['m'] = [260, 1050, 2250, 3300],
        ['r'] = [480, 1250, 1750, 3300],
    };

    private static readonly double[] Sharpness = [5, 8, 9, 9];
    /// <summary>
    /// Between two resonances, side-by-side band filters are in opposite phase; the alternating
    /// signs keep them from cancelling there.
    /// </summary>
    private static readonly double[] Levels = [1, -.95, .85, -.6];

    private readonly Curve frequency, strength;
    private readonly double[][] vowels;
    private readonly double tract, breath, rough, pan;
    private readonly double[] vibrato, wobble;

    public Throat(Options o) : base(o)
    {
        frequency = o.Curve("f", 300);
        strength = o.Curve("v", 1);
        vowels = [.. o.Text("vow").Select(x => Vowels.GetValueOrDefault(x) ?? throw o.Error($"unknown vowel \"{x}\""))];
        tract = o.Number("tract", 1);
        breath = o.Number("br", .12);
        rough = o.Number("rough", 0);
        vibrato = o.Numbers("vib", ':', 0, 0);
        wobble = o.Numbers("wob", ':', 0, 0);
        pan = o.Number("pan", 0);
    }

    protected override double Frequency => frequency.First;

    protected override void Play(Copy copy, Stereo output)
    {
        float[] shape = DrawShape(strength), sound = new float[shape.Length];
        var dice = new Dice(copy.Seed);
        var throat = new StateFilter[Levels.Length];
        var chest = new StateFilter();
        double phase = 0, source = 0, pulse = 1, shiver = 0;
        for (int i = 0; i < sound.Length; i += Stereo.Step)
        {
            double now = (double)i / Stereo.Rate, share = (double)i / sound.Length;
            // Vibrato is a rate per second and a depth in cents: 5 and 30 sway the pitch five
            // times a second by up to 1.7 percent.
            double pitch = frequency.PitchAt(share) * copy.Pitch * Maths.Exp2(vibrato[1] * Maths.Sin(vibrato[0] * now) / 1200);
            Shape(throat, share, 1 + wobble[1] * Maths.Sin(wobble[0] * now), pitch);
            // Nothing rumbles below the voice itself.
            chest.Set(.7 * pitch, .7);
            // The factor of a one-pole low-pass at 3.2 times the pitch, 960 hertz for a pitch of
            // 300. As it moves along, a glide keeps its tone.
            double open = 1 - Maths.Exp(-2 * Math.PI * 3.2 * pitch / Stereo.Rate);
            for (int j = i; j < i + Stereo.Step; j++)
            {
                double turn = pitch * (1 + shiver) / Stereo.Rate;
                phase += turn;
                if (phase >= 1)
                {
                    // A rough voice misses on every second beat and trembles.
                    phase--;
                    // Flips between full and weaker beats: a roughness of .2 gives 1, .73, 1, .73,
                    // and from a third upwards the weak beat is .55. At 0 it stays at 1.
                    pulse = pulse < 1 ? 1 : 1 - .45 * Math.Min(1, 3 * rough);
                    shiver = .06 * rough * dice.Either();
                }

                source += (Tone.Saw(phase, turn) * pulse + breath * dice.Either() - source) * open;
                double sum = 0;
                for (int k = 0; k < throat.Length; k++)
                {
                    throat[k].Next(source);
                    sum += throat[k].Band * Levels[k];
                }

                chest.Next(sum);
                sound[j] = (float)chest.High * shape[j];
            }
        }

        output.Place(sound, copy.FirstSample, pan + copy.Place, copy.Gain);
    }

    private void Shape(StateFilter[] throat, double share, double sway, double pitch)
    {
        // With three vowels and a share of .75 the place is 1.5, halfway from the second to the
        // third. The limits on the next line let a single vowel blend with itself.
        double place = share * (vowels.Length - 1);
        int from = Math.Min((int)place, Math.Max(0, vowels.Length - 2)), to = Math.Min(from + 1, vowels.Length - 1);
        double between = Maths.Smooth(place - from);
        for (int k = 0; k < throat.Length; k++)
        {
            double f = (vowels[from][k] + (vowels[to][k] - vowels[from][k]) * between) * tract * sway;
            // The lowest resonance never falls below the pitch, or a high voice would lose its
            // fundamental.
            throat[k].Set(k == 0 ? Math.Max(f, pitch) : f, Sharpness[k]);
        }
    }
}
