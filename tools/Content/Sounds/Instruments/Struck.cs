/*
 * Builds a note from fading sine partials and an optional burst of filtered noise, all summed in
 * one rented buffer. AddPartial runs in steps: pitch and fading are set exactly at the start of a
 * step, and a cheap rotation carries the eight lanes through it. Shape then smooths both ends
 * before the buffer is placed in the output. Buffer lengths are multiples of LongStep, which the
 * vector view and the stepping rely on.
 */
using System.Buffers;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace ContentTool.Sounds;

/// <summary>Bars, bells, glasses and skins: decaying partials with the ratios of the real thing, and the noise of the stroke.</summary>
internal sealed class Struck : Instrument
{
    /// <summary>The pitch and the fading of a partial are worked out once in so many samples, often while the pitch falls.</summary>
    private const int LongStep = 256;

    private readonly double[][] partials;
    private readonly double scale, lasting, hard, beat, ring, soft, hit, hitFrequency, hitLength, drop, dropLength;

    public Struck(Options o) : base(o)
    {
        // The text is a comma-separated list of triples: 2.7/.5/1.2 is a partial at 2.7 times the
        // key's frequency, level .5, fading by 60 dB in 1.2 seconds at 440 Hz when k is 1.
        partials = [.. o.Text("p").Split(',').Select(x => x.Split('/').Select(o.ToNumber).ToArray())];
        if (partials.Any(x => x.Length != 3))
            throw o.Error("a partial is ratio/level/seconds");
        scale = o.Number("scale", .5);
        lasting = o.Number("k", 1);
        hard = o.Number("hard", .6);
        beat = o.Number("beat", .35);
        ring = o.Number("ring", 0);
        soft = o.Number("soft", .0008);
        hit = o.Number("hit", 0);
        hitFrequency = o.Number("hitf", 2000);
        hitLength = o.Number("hitd", .006);
        drop = o.Number("drop", 0);
        dropLength = o.Number("dropt", .03);
    }

    public override void Play(IReadOnlyList<Note> notes, Stereo output, ulong seed)
    {
        for (int i = 0; i < notes.Count; i++)
        {
            var note = notes[i];
            double frequency = Maths.Frequency(note.Key);
            double longest = partials.Max(x => x[2]) * Lasting(frequency);
            if (ring > 0)
                longest = Math.Min(longest, note.Length + ring);
            // Rounds up to whole long steps, with one more when the length already fits: 1000
            // samples become 1024, but 1024 become 1280.
            int length = (int)(longest * Stereo.Rate) / LongStep * LongStep + LongStep;
            float[] rented = ArrayPool<float>.Shared.Rent(length);
            var sound = rented.AsSpan(0, length);
            sound.Clear();
            var dice = new Dice(Dice.Seed(seed, i));
            // Without ring the note is never stopped by its length and fades by its own partials
            // alone; int.MaxValue marks that case for AddPartial.
            int end = ring > 0 ? (int)(note.Length * Stereo.Rate) : int.MaxValue;
            foreach (double[] partial in partials)
            {
                double f = frequency * partial[0], seconds = partial[2] * Lasting(frequency);
                // Only partials above 1.5 times the frequency depend on the strength here, so a
                // soft stroke is duller: at strength .25 and hard .6 they fall to about .44. Force
                // scales the whole later.
                double level = partial[1] * (partial[0] > 1.5 ? Maths.Pow(note.Strength, hard) : 1);
                AddPartial(sound, f, level * (beat > 0 ? .7 : 1), seconds, end, dice.Unit() * .1);
                // The twin lies a fixed number of hertz higher, so high and low partials swell at
                // the same pace: .35 Hz gives one swell in about 2.9 seconds. The shares .7 and .3
                // keep the sum of the levels.
                if (beat > 0)
                    AddPartial(sound, f + beat, level * .3, seconds, end, dice.Unit() * .1);
            }

            AddStroke(sound, note.Strength, ref dice);
            Shape(sound);
            output.Place(sound, (int)(note.Start * Stereo.Rate), PlaceOf(note), Force(note.Strength) * note.Gain);
            ArrayPool<float>.Shared.Return(rented);
        }
    }

    private double Lasting(double frequency) => lasting * Maths.Pow(440 / frequency, scale);

    private void AddPartial(Span<float> sound, double frequency, double level, double seconds, int end, double phase)
    {
        // Partials this close to half the sample rate are left out. The caller has already drawn
        // the phase, so the draws of the later partials do not shift.
        if (frequency > .45 * Stereo.Rate)
            return;
        var eights = MemoryMarshal.Cast<float, Vector256<float>>(sound);
        double fade = -9.965784284662087 / (seconds * Stereo.Rate), faster = end == int.MaxValue ? 0 : -9.965784284662087 / (ring * Stereo.Rate);
        Span<float> turns = stackalloc float[8], levels = stackalloc float[8];
        for (int i = 0; i < sound.Length && level > 1e-5;)
        {
            double fallen = drop == 0 ? 0 : drop * Maths.Exp(-i / (dropLength * Stereo.Rate));
            // While the pitch still falls, short steps follow it; afterwards a step runs to the
            // next multiple of LongStep, for instance 192 samples from i = 64. Stereo.Step must be
            // a multiple of 8 that divides LongStep, or the slice below would miss samples or
            // overrun.
            int step = fallen > 1e-4 ? Stereo.Step : LongStep - i % LongStep;
            // The faster fading after the end is chosen at the start of a step, so it can set in
            // up to one step late.
            double turn = frequency * (1 + fallen) / Stereo.Rate, each = Maths.Exp2(i >= end ? fade + faster : fade), falling = level;
            // The lanes hold eight samples in a row, each with its own phase and fading.
            for (int lane = 0; lane < 8; lane++)
            {
                turns[lane] = (float)(phase + lane * turn);
                levels[lane] = (float)falling;
                falling *= each;
            }

            var angle = Vector256.Create<float>(turns);
            var im = Maths.Sin(angle) * Vector256.Create<float>(levels);
            var re = Maths.Sin(angle + Vector256.Create(.25f)) * Vector256.Create<float>(levels);
            double eight = falling / level;
            var cos = Vector256.Create((float)(Maths.Cos(8 * turn) * eight));
            var sin = Vector256.Create((float)(Maths.Sin(8 * turn) * eight));
            // Multiplying by cos and sin moves each lane eight samples on and fades it at once.
            // The float errors of this rotation cannot grow for long, because the next step starts
            // afresh from phase and level in double.
            foreach (ref var x in eights.Slice(i / 8, step / 8))
            {
                x += im;
                var next = re * cos - im * sin;
                im = re * sin + im * cos;
                re = next;
            }

            level *= Maths.Pow(each, step);
            phase += turn * step;
            phase -= Math.Floor(phase);
            i += step;
        }
    }

    private void AddStroke(Span<float> sound, double strength, ref Dice dice)
    {
        if (hit == 0)
            return;
        var band = new NoiseBand(NoiseBand.Kind.Band, hitFrequency, .8);
        // Unlike the partials, the noise falls to 1/e, not by 60 dB, in hitLength seconds. Even
        // the softest stroke keeps half of hit.
        double level = hit * (.5 + .5 * strength), fade = Maths.Exp(-1 / (hitLength * Stereo.Rate));
        for (int i = 0; i < sound.Length && level > 1e-4; i++)
        {
            sound[i] += (float)(band.Next(ref dice) * level);
            level *= fade;
        }
    }

    private void Shape(Span<float> sound)
    {
        // At least one sample is faded in, which avoids a division by zero when soft is 0.
        int start = Math.Max(1, (int)(soft * Stereo.Rate)), last = Math.Min(sound.Length, LongStep);
        for (int i = 0; i < start; i++)
            sound[i] *= (float)Maths.Smooth((double)i / start);
        // Counted from the back, the last sample becomes exactly 0, so a sound cut short by ring
        // ends without a click.
        for (int i = 0; i < last; i++)
            sound[^(i + 1)] *= (float)i / last;
    }
}
