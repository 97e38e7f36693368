/*
 * Builds sound definitions as text and has them parsed. Write merges the options of size, body,
 * cry type and element into one Voice; for each sound, Read lets that voice say every syllable
 * line of a cry, and each syllable becomes one or more layers. Write is an iterator, so its work
 * and its errors only come when the result is enumerated.
 */
using System.Globalization;

namespace ContentTool.Sounds;

/// <summary>
/// Writes the five sounds of a species as effects. How it calls follows from its type, its size gives pitch and throat, its element
/// and body a colour, and its name small differences that make it one of a kind.
/// </summary>
internal static class CreatureVoice
{
    /// <summary>
    /// The louder value goes to Attack alone.
    /// </summary>
    private const double CallLoudness = -16, CryLoudness = -13;

    public static IEnumerable<Definition> Write(Definition creature, SoundBook book)
    {
        var o = creature.Head.Options;
        var size = book.Find("size", o.Text("size"), o).Head.Options;
        var body = book.Find("body", o.Text("body"), o).Head.Options;
        var type = book.Find("cry", o.Text("type"), o);
        string element = o.Text("element");
        bool legendary = o.Flag("legendary");
        o.CheckAllRead();

        // Seeded by the name, so a species sounds the same in every build. The draws are taken in
        // order: swapping pitch and tract would change every voice.
        var dice = new Dice(Dice.Seed(creature.Name));
        var throat = new Voice(
            Pitch: size.Number("f", 300) * body.Number("f", 1) * Maths.Exp2(2.2 * dice.Either() / 12),
            Tract: size.Number("tract", 1) * (1 + .05 * dice.Either()),
            Time: size.Number("time", 1),
            Breath: .12 + body.Number("br", 0) + element switch { "air" => .14, "fire" => .05, "water" => 0, _ => throw o.Error($"unknown element \"{element}\"") },
            Rough: type.Head.Options.Number("rough", 0) + (element == "fire" ? .16 : 0),
            Vibrato: type.Head.Options.Text("vib", "0:0"),
            Wobble: body.Text("wob", element == "water" ? "15:.1" : "0:0"),
            element,
            legendary);
        size.CheckAllRead();
        body.CheckAllRead();
        type.Head.Options.CheckAllRead();

        yield return Read("Call", CallLoudness, type, throat);
        // Says the same syllables as Call, but higher, and Rise lifts the end of each pitch curve
        // further.
        yield return Read("Happy", CallLoudness, type, throat with { Pitch = throat.Pitch * 1.22, Rise = 1.12 });
        yield return Read("Attack", CryLoudness, book.Find("cry", "attack", o), throat with { Rough = throat.Rough + .25 });
        yield return Read("Hurt", CallLoudness, book.Find("cry", "hurt", o), throat);
        yield return Read("Faint", CallLoudness, book.Find("cry", "faint", o), throat);

        Definition Read(string what, double loudness, Definition cry, Voice voice)
        {
            string text = $"sound Sounds/{creature.Name}{what} {(legendary ? "rev=.3 room=1.6" : "rev=.12 room=.8")} lu={Number(loudness)}\n"
                + string.Concat(cry.Lines.SelectMany(x => voice.Say(x.Options)).Select(x => $"  {x}\n"));
            // Single insists that the text holds exactly one definition.
            return Definition.ReadAll(text, $"{o.Place} ({what})").Single();
        }
    }

    /// <summary>
    /// The invariant culture keeps a decimal comma out of the text that is parsed again.
    /// </summary>
    private static string Number(double value) => value.ToString("0.#####", CultureInfo.InvariantCulture);

    private sealed record Voice(
        double Pitch, double Tract, double Time, double Breath, double Rough, string Vibrato, string Wobble, string Element, bool Legendary)
    {
        /// <summary>A factor for the pitch at the end of each syllable.</summary>
        public double Rise { get; init; } = 1;

        /// <summary>The layers of one syllable.</summary>
        public IEnumerable<string> Say(Options syllable)
        {
            // Time stretches the start as well as the envelope, so the rhythm keeps its
            // proportions.
            double start = Time * syllable.Number("t", 0), attack = Time * syllable.Number("a", .03), hold = Time * syllable.Number("h", .1);
            // The time that the water and fire layers are spread over. With Time 1 and the
            // defaults it is .03 + .1 + .06 = .19.
            double decay = Time * syllable.Number("d", .1), length = attack + hold + .6 * decay;
            string when = $"t={Number(start)}", shape = $"a={Number(attack)} h={Number(hold)} d={Number(decay)}";
            string sound = $"vow={syllable.Text("vow")} {shape} tract={Number(Tract)} br={Number(Breath)} rough={Number(Rough)} vib={Vibrato} wob={Wobble}";
            string pitch = syllable.Text("f", "1");
            syllable.CheckAllRead();

            yield return $"voice {when} f={Sing(pitch, 1)} {sound}";
            // Half the pitch adds a second voice an octave below.
            if (Legendary)
                yield return $"voice {when} f={Sing(pitch, .5)} {sound} g=-7";
            if (Element == "air")
                yield return $"osc {when} f={Sing(pitch, 4)} {shape} g=-17";
            // Follows the voice's base pitch and not the syllable's curve: 300 gives 660>990.
            if (Element == "water")
                yield return $"osc {when} f={Number(2.2 * Pitch)}>{Number(3.3 * Pitch)} a=.004 d=.07 n=5 over={Number(length)} fv=5 gv=4 pv=.4 g=-15";
            // The count grows with the length, and the 1 added keeps it above zero: .19 gives 5 +
            // 1 = 6.
            if (Element == "fire")
                yield return $"noise {when} m=hp f=3000 a=.0006 d=.007 n={Math.Round(26 * length) + 1} over={Number(length)} gv=10 pv=.4 g=-17";
        }

        /// <summary>
        /// Turns a curve of factors into frequencies and keeps what follows an @ as it is. With a
        /// pitch of 300, factor 1 and Rise 1.12, "1&gt;1.5" becomes 300&gt;504.
        /// </summary>
        private string Sing(string curve, double factor)
        {
            string[] points = curve.Split('>');
            for (int i = 0; i < points.Length; i++)
            {
                string[] parts = points[i].Split('@');
                // Rise needs a second point; a curve of one value stays level.
                parts[0] = Number(double.Parse(parts[0], CultureInfo.InvariantCulture) * Pitch * factor * (i > 0 && i == points.Length - 1 ? Rise : 1));
                points[i] = string.Join('@', parts);
            }

            return string.Join('>', points);
        }
    }
}
