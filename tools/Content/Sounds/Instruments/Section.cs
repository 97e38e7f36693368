/*
 * Renders a note as a group of detuned saw waves, one per vector lane, and adds it straight to the
 * stereo output. Fixed traits of the players are drawn first; then time runs in blocks of
 * Stereo.Step samples. Pitch, level and filter are worked out once per block, while phase, level
 * ramp and filter states carry on from sample to sample. Each note starts with fresh states and
 * its own seed, so notes do not influence one another.
 */
using System.Runtime.Intrinsics;

namespace ContentTool.Sounds;

/// <summary>
/// Up to eight people who play the same note, each with an own pitch error, vibrato, late entry and seat. They sound side by
/// side in the eight lanes of a vector.
/// </summary>
internal sealed class Section : Instrument
{
    private const int Seats = 8;

    private readonly int players;
    private readonly double attack, release, cut, cutByStrength, vibrato, vibratoRate, noise, width, late, error, soft, tremolo, place;

    public Section(Options o) : base(o)
    {
        // The limit is checked here because Play uses the player number as an index into arrays of
        // eight and divides by the count.
        players = o.Whole("players", 5);
        if (players is < 1 or > Seats)
            throw o.Error($"a section has 1 to {Seats} players");
        attack = o.Number("att", .2);
        release = o.Number("rel", .3);
        cut = o.Number("cut", 4);
        cutByStrength = o.Number("cutenv", 4);
        vibrato = o.Number("vib", 9);
        vibratoRate = o.Number("vr", 5.3);
        noise = o.Number("noise", .03);
        width = o.Number("width", .8);
        late = o.Number("late", .018);
        error = o.Number("det", 5);
        soft = o.Number("soft", 0);
        tremolo = o.Number("trem", 0);
        place = o.Number("pan", 0);
    }

    public override void Play(IReadOnlyList<Note> notes, Stereo output, ulong seed)
    {
        for (int i = 0; i < notes.Count; i++)
            Play(notes[i], output, new Dice(Dice.Seed(seed, i)));
    }

    private void Play(Note note, Stereo output, Dice dice)
    {
        double frequency = Maths.Frequency(note.Key);
        Span<double> tune = stackalloc double[Seats], entry = stackalloc double[Seats], rate = stackalloc double[Seats], swing = stackalloc double[Seats];
        Span<float> phases = stackalloc float[Seats], lefts = stackalloc float[Seats], rights = stackalloc float[Seats];
        Span<float> turns = stackalloc float[Seats], levels = stackalloc float[Seats];
        // The lanes beyond players are not filled. They stay silent because their levels keep the
        // zeros that the stack memory starts with, so SkipLocalsInit must not be applied here.
        for (int p = 0; p < players; p++)
        {
            double seat = players == 1 ? 0 : 2.0 * p / (players - 1) - 1;
            // The place from -1 to 1 becomes 0 to a quarter turn, and cosine and sine of it keep
            // the power equal across the width: -1 is left only, 0 gives both sides .707.
            double turn = (Math.Clamp(place + note.Place + seat * width, -1, 1) + 1) / 8;
            lefts[p] = (float)Maths.Cos(turn);
            rights[p] = (float)Maths.Sin(turn);
            tune[p] = dice.Human() * error * 1.5;
            entry[p] = dice.Unit() * late;
            rate[p] = 1 + .08 * dice.Either();
            swing[p] = dice.Unit();
            phases[p] = (float)dice.Unit();
        }

        var phase = Vector256.Create<float>(phases);
        var left = Vector256.Create<float>(lefts);
        var right = Vector256.Create<float>(rights);
        var level = Vector256<float>.Zero;
        // Voices with unrelated phases add up by power, so the square root keeps a large section
        // about as loud as a single player.
        double l1 = 0, l2 = 0, r1 = 0, r2 = 0, loudness = note.Gain / Math.Sqrt(players);
        int start = (int)(note.Start * Stereo.Rate), length = (int)((note.Length + release + late) * Stereo.Rate);
        // The inner loop writes whole blocks, so the length is rounded down to stay within the
        // output. A note that starts after the end gets no positive length and is skipped.
        length = Math.Min(length, output.Length - start) / Stereo.Step * Stereo.Step;
        for (int i = 0; i < length; i += Stereo.Step)
        {
            double now = (double)i / Stereo.Rate, next = now + (double)Stereo.Step / Stereo.Rate;
            // The strength glides over the note and then stays at EndStrength during the release:
            // from .4 to .8, it is .6 halfway.
            double strength = note.Strength + (note.EndStrength - note.Strength) * Math.Min(1, next / note.Length);
            // The vibrato sets in between .15 and .55 seconds, so short notes stay plain.
            double shake = vibrato * Maths.Smooth((now - .15) / .4), open = 0;
            for (int p = 0; p < players; p++)
            {
                double cents = tune[p] + shake * Maths.Sin(vibratoRate * rate[p] * now + swing[p]) + 2 * Maths.Sin(.31 * rate[p] * now + 2 * swing[p]);
                turns[p] = (float)(frequency * Maths.Exp2(cents / 1200) / Stereo.Rate);
                // Both ends are shifted by the entry, so a late player also stops late; the length
                // above includes late to leave room for that.
                double shape = Maths.Smooth((next - entry[p]) / attack) * Maths.Smooth(1 - (next - entry[p] - note.Length) / release);
                // The sum is taken before the tremolo, which therefore moves the levels but
                // neither the cutoff nor the breath.
                open += shape / players;
                if (tremolo > 0)
                    shape *= .4 + .6 * Math.Abs(Maths.Sin(tremolo * rate[p] * next / 2 + swing[p]));
                levels[p] = (float)(shape * Force(strength) * loudness);
            }

            var turn = Vector256.Create<float>(turns);
            var perTurn = Vector256.Create(1f) / Vector256.Max(turn, Vector256.Create(1e-6f));
            // Level climbs in a straight line to its new target during the block, as a jump at the
            // border would click. Starting from the actual level keeps rounding errors from piling
            // up.
            var grow = (Vector256.Create<float>(levels) - level) * (1f / Stereo.Step);
            // With cut and cutenv at 4, a full note of strength 1 lets through 8 times its
            // frequency; half open at strength .5 it is 5 times.
            double cutoff = Math.Min(16000, frequency * (cut + cutByStrength * open * strength));
            double a = 1 - Maths.Exp(-2 * Math.PI * cutoff / Stereo.Rate);
            double breath = noise * open * Force(strength) * note.Gain * 2;
            for (int j = start + i; j < start + i + Stereo.Step; j++)
            {
                phase += turn;
                phase -= Vector256.Floor(phase);
                level += grow;
                var wave = Saw(phase, perTurn);
                // The fundamental of a rising saw is a negative sine, so the sine is subtracted;
                // added, it would cancel part of the saw.
                if (soft > 0)
                    wave = wave * (float)(1 - soft) - Maths.Sin(phase) * (float)soft;
                wave *= level;
                l1 += (Maths.Sum(wave * left) + breath * dice.Either() - l1) * a;
                r1 += (Maths.Sum(wave * right) + breath * dice.Either() - r1) * a;
                l2 += (l1 - l2) * a;
                r2 += (r1 - r2) * a;
                // A note may begin before the output does. Its early samples are still computed,
                // so that phase and filters are right when it comes into range.
                if (j < 0)
                    continue;
                output.Left[j] += (float)l2;
                output.Right[j] += (float)r2;
            }
        }
    }

    /// <summary>A rising saw whose jump is rounded over one sample each side, so that it folds no false tones back.</summary>
    private static Vector256<float> Saw(Vector256<float> phase, Vector256<float> perTurn)
    {
        var one = Vector256.Create(1f);
        // The phase must lie in 0 to 1. Both corrections act only within one sample of the jump
        // and meet at 0 there: with 100 samples a turn, phase .005 gives .01 - 1 + .25 = -.74.
        var after = one - Vector256.Min(phase * perTurn, one);
        var before = one + Vector256.Max((phase - one) * perTurn, -one);
        return phase + phase - one - before * before + after * after;
    }
}
