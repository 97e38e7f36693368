/*
 * Sings whole lines instead of single notes. Part deals the notes out to voices that have one note
 * at a time, and Play lets every player run Sing over each voice. Sing moves on in blocks of
 * Stereo.Step samples and carries pitch, strength, level, colour and phase from one block to the
 * next, across notes as well. AddTone writes the harmonics of a block, then Sing adds the breath
 * noise and places the result in the output.
 */
using System.Runtime.Intrinsics;

namespace ContentTool.Sounds;

/// <summary>
/// A wind or bowed voice that sings a whole part in one breath after another: pitch glides, tongue strokes, breath and vibrato run
/// on from note to note. Louder is brighter.
/// </summary>
internal sealed class Lead : Instrument
{
    /// <summary>
    /// In seconds: notes no further apart than this are tied in one breath. It is also how far a
    /// tongue stroke reaches to each side.
    /// </summary>
    private const double Legato = .03;

    private readonly float[] harmonics;
    private readonly int players;
    private readonly double breath, air, vibrato, vibratoRate, attack, release, scoop, tongue, bright, glide, error, width, place;

    public Lead(Options o) : base(o)
    {
        harmonics = [.. o.Numbers("harm", ':', 1).Select(x => (float)x)];
        players = o.Whole("players", 1);
        breath = o.Number("breath", .05);
        air = o.Number("air", 3500);
        vibrato = o.Number("vib", 12);
        vibratoRate = o.Number("vr", 5);
        attack = o.Number("att", .05);
        release = o.Number("rel", .1);
        scoop = o.Number("scoop", 20);
        tongue = o.Number("tongue", .75);
        bright = o.Number("bright", .4);
        glide = o.Number("glide", .03);
        error = o.Number("det", 0);
        width = o.Number("width", 0);
        place = o.Number("pan", 0);
    }

    public override void Play(IReadOnlyList<Note> notes, Stereo output, ulong seed)
    {
        var parts = Part(notes);
        for (int i = 0; i < parts.Count; i++)
        {
            // The number differs for each pair of part and player, so they draw different dice:
            // with three players, part 1 uses 3, 4 and 5.
            for (int player = 0; player < players; player++)
                Sing(parts[i], player, output, new Dice(Dice.Seed(seed, i * players + player)));
        }
    }

    /// <summary>One voice sings one note at a time: notes that start together go to different voices.</summary>
    private static List<List<Note>> Part(IReadOnlyList<Note> notes)
    {
        var parts = new List<List<Note>>();
        // The order matters: it makes the last note in a part its latest, which the search below
        // relies on.
        foreach (var note in notes.OrderBy(x => x.Start))
        {
            // Allows a little overlap within a voice: after a note that ends at 1.00, one at .95
            // still joins the line, while one at .90 needs another voice. Notes that start within
            // .03 seconds of each other are always parted.
            var free = parts.Find(x => note.Start - x[^1].Start > Legato && note.Start > x[^1].End - 2 * Legato);
            if (free == null)
                parts.Add(free = []);
            free.Add(note);
        }

        return parts;
    }

    private void Sing(List<Note> notes, int player, Stereo output, Dice dice)
    {
        double seat = players == 1 ? 0 : 2.0 * player / (players - 1) - 1;
        // Each player gets a tuning of their own, in cents, and a slightly different vibrato, so
        // that a group does not sound like one louder player.
        double tune = players == 1 ? 0 : seat * error + dice.Human() * error / 2, rate = vibratoRate * (1 + .05 * dice.Either()), swing = dice.Unit();
        // Every further player comes in 6 milliseconds later.
        double late = player * .006, phase = dice.Unit(), key = notes[0].Key, strength = notes[0].Strength, level = 0, colour = 0, breathStart = 0;
        var near = new NoiseBand(NoiseBand.Kind.Band, 1000, 3);
        var far = new NoiseBand(NoiseBand.Kind.Band, air, 1.2);
        var lanes = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);
        Span<float> sound = stackalloc float[Stereo.Step];
        // The share of the remaining distance covered in each block. After the glide time about 8
        // percent of a pitch step is left; strength follows with a time constant of .03 seconds.
        double step = (double)Stereo.Step / Stereo.Rate, toKey = 1 - Maths.Exp(-2.5 * step / glide), toStrength = 1 - Maths.Exp(-step / .03);
        int current = -1, end = (int)((notes[^1].End + release + late) * Stereo.Rate);
        // The upper limit leaves room for a whole block in the output.
        for (int i = (int)(notes[0].Start * Stereo.Rate); i < Math.Min(end, output.Length - Stereo.Step); i += Stereo.Step)
        {
            double now = (double)i / Stereo.Rate - late;
            // Moves on by one note per block at most. Part keeps the starts more than .03 seconds
            // apart, so this keeps up while a block is shorter than that.
            if (current + 1 < notes.Count && notes[current + 1].Start <= now)
            {
                current++;
                // Only a new breath resets pitch and strength, starting below the note by the
                // scoop in cents. A tied note leaves them as they are, and so the pitch glides.
                if (current == 0 || notes[current].Start - notes[current - 1].End > Legato)
                {
                    breathStart = notes[current].Start;
                    key = notes[current].Key - scoop / 100;
                    strength = notes[current].Strength;
                }
            }

            // A late player has not reached the first note yet.
            if (current < 0)
                continue;
            var note = notes[current];
            bool tied = current + 1 < notes.Count && notes[current + 1].Start - note.End <= Legato;
            double since = now - note.Start;
            // The breath swells once from its start. A tied note stays open until the next takes
            // over; one that is not tied fades after its end over the release time.
            double shape = Maths.Smooth((now - breathStart) / attack) * (tied ? 1 : Maths.Smooth(1 - (now - note.End) / release));
            // The old level counts too: the block that ramps down to 0 must still be drawn, or the
            // sound would break off with a click.
            if (shape <= 0 && level <= 1e-6)
                continue;

            // The tongue touches the reed around the start of every tied note.
            double touch = tied ? Math.Min(Math.Abs(since), notes[current + 1].Start - now) : Math.Abs(since);
            // Leaves out the start of a breath, which has its own attack. The dip is deepest at
            // the change of notes, where a tongue of .75 leaves three quarters, and is gone .03
            // seconds away.
            if ((breathStart < note.Start || (tied && since > Legato)) && touch < Legato)
                shape *= 1 - (1 - tongue) * (.5 + .5 * Maths.Cos(touch / Legato / 2));
            strength += (note.Strength + (note.EndStrength - note.Strength) * Math.Clamp(since / note.Length, 0, 1) - strength) * toStrength;
            key += (note.Key - key) * toKey;
            // Vibrato sets in .22 seconds after the start of a note and is full at .57, so short
            // notes stay straight.
            double shake = Maths.Smooth((since - .22) / .35) * Maths.Sin(rate * now + swing);
            double frequency = Maths.Frequency(key + (tune + vibrato * shake) / 100);
            // The colour falls with the loudness and dims the upper harmonics in AddTone. Its
            // floor of 1e-4 keeps the power from starting at zero.
            double nextLevel = shape * Force(strength) * note.Gain * (1 + .09 * shake), nextColour = Maths.Pow(Math.Max(1e-4, shape * strength), bright);

            AddTone(sound, lanes, phase, frequency, level, nextLevel, colour, nextColour);
            phase += frequency / Stereo.Rate * Stereo.Step;
            phase -= Math.Floor(phase);
            near.Set(2 * frequency, 3);
            // A puff at the start of each breath: 3.5 times the wind at first, back to normal
            // after .018 seconds.
            double wind = breath * nextLevel * .5 * (1 + 2.5 * Maths.Smooth(1 - (now - breathStart) / .018));
            for (int j = 0; j < sound.Length; j++)
                sound[j] += (float)(wind * (near.Next(ref dice) + .5 * far.Next(ref dice)));
            (level, colour) = (nextLevel, nextColour);
            output.Place(sound, i, place + note.Place + seat * width, 1 / Math.Sqrt(players));
        }
    }

    /// <summary>
    /// Overwrites the block, so the noise has to be added afterwards. Level and colour run in a
    /// straight line from old to new values, which avoids steps between blocks. The block length
    /// must be a multiple of eight, the number of lanes.
    /// </summary>
    private void AddTone(Span<float> sound, Vector256<float> lanes, double phase, double frequency, double level, double nextLevel, double colour, double nextColour)
    {
        double turn = frequency / Stereo.Rate;
        // Leaves out harmonics above 18000 hertz, which could otherwise fold back as false tones:
        // at 440 hertz, 40 remain.
        int heard = (int)Math.Min(harmonics.Length, 18000 / frequency);
        for (int j = 0; j < sound.Length; j += 8)
        {
            var share = (lanes + Vector256.Create((float)j)) * (1f / sound.Length);
            var angle = lanes * (float)turn + Vector256.Create((float)(phase + j * turn));
            var sine = Maths.Sin(angle);
            // Twice the cosine, as a sine a quarter turn ahead. The sine of each next multiple of
            // the angle is this times the current one, less the one before, so the loop needs no
            // further sine calls.
            var twice = Maths.Sin(angle + Vector256.Create(.25f)) * 2f;
            var dim = Vector256.Create((float)colour) + share * (float)(nextColour - colour);
            var before = Vector256<float>.Zero;
            var weight = Vector256.Create(1f);
            var sum = sine * harmonics[0];
            for (int h = 1; h < heard; h++)
            {
                // The next harmonic follows from the two before it.
                (before, sine) = (sine, twice * sine - before);
                // Multiplies up with each harmonic: at a colour of .5 the second is halved and the
                // third quartered, so soft notes lose their top first.
                weight *= dim;
                sum += sine * weight * harmonics[h];
            }

            sum *= Vector256.Create((float)level) + share * (float)(nextLevel - level);
            sum.CopyTo(sound[j..]);
        }
    }
}
