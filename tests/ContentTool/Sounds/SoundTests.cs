/*
 * Plays instruments, sounds and short pieces from text definitions and measures the samples that
 * come out. Read puts the shared Orchestra in front of each test's text and makes a SoundBook of
 * both. From there a test plays an instrument directly, or lets FinishedSound.Play make a whole
 * sound that Packing, SoundCheck and Loudness then work on. FindPitch measures the tuning.
 */
using System.Buffers.Binary;
using ContentTool.Sounds;

namespace ContentTool.Tests.Sounds;

public class SoundTests
{
    /// <summary>
    /// The empty line at the end gives the text a closing line break; without it, the first line of
    /// a test would run on in the drum's last one.
    /// </summary>
    private const string Orchestra = """
        instrument harp pluck t60=5 pick=.30 slope=1.15 damp=.13 bright=9000 ring=1.5 beat=0
        instrument low pluck t60=3.5 pick=.27 slope=1.7 damp=.55 bright=1300 ring=.12 scale=.3 beat=0
        instrument celesta struck p=1/1/2.0,2.756/.10/.5 beat=0
        instrument flute lead harm=1:.42:.2 vib=0 scoop=0 breath=0
        drum tom
          mode i=celesta f=110 k=.3

        """;

    [Theory]
    [InlineData("harp", 45)]
    [InlineData("harp", 69)]
    [InlineData("harp", 81)]
    [InlineData("low", 38)]
    [InlineData("celesta", 69)]
    [InlineData("flute", 74)]
    public void Instruments_are_in_tune(string name, int key)
    {
        var book = Read("");
        // The options of an instrument are looked up through a track line, as a score would name
        // it.
        var line = DefinitionLine.Read($"track x i={name}", "test");
        var sound = new Stereo(2 * Stereo.Rate);
        book.CreateInstrument(book.InstrumentOptions(line.Options), 1).Play([new Note(.1, 1.5, key, .7, .7)], sound, 1);

        // A cent is 1/1200 of an octave, so the 3 cents allowed below are about 0.76 Hz at 440 Hz.
        // Only the half second from 0.5 s on is measured, which leaves out the start of the sound.
        double cents = 1200 * Math.Log2(FindPitch(sound.Left.AsSpan(Stereo.Rate / 2, Stereo.Rate / 2), Maths.Frequency(key)) / Maths.Frequency(key));

        Assert.InRange(cents, -3, 3);
    }

    [Fact]
    public void A_loop_comes_out_of_its_file_with_its_length_and_without_a_seam()
    {
        const string wind = "sound Sounds/Wind lu=-24 loop=1\n  osc f=146.8 uni=4 a=.001 h=3 d=.001\n  noise f=700 a=.001 h=3 d=.001 st=1 g=-12\n";
        var book = Read(wind);
        var sound = FinishedSound.Play(book.Sounds[0], book);

        byte[] file = Packing.Pack(sound);
        byte[] again = Packing.Pack(FinishedSound.Play(book.Sounds[0], Read(wind)));
        var heard = VorbisFile.Read(file, sound.Sound.Length);

        // Both files come from books read separately, so equal bytes show that a sound depends on
        // its definition alone.
        Assert.Equal(file, again);
        // In an Ogg page the position of its last sample stands 6 bytes after the "OggS" mark, as
        // a 64-bit number. That of the last page is the length of the whole sound.
        Assert.Equal(sound.Sound.Length, BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(file.AsSpan().LastIndexOf("OggS"u8) + 6)));
        Assert.InRange(SoundCheck.SeamOf(heard), 0, .01);
        Assert.InRange(Loudness.Whole(heard), -24.5, -23.5);
    }

    [Fact]
    public void The_checks_hear_a_click_a_wrong_loudness_and_a_peak()
    {
        var book = Read("sound Sounds/Hum lu=-20 rev=0\n  osc f=220 a=.05 h=1 d=.3\n");
        var sound = FinishedSound.Play(book.Sounds[0], book);
        // The sound has to pass before it is spoiled, so that the faults found later come from the
        // changes. The cut lowers the right channel to .6 at the height of a wave, because at a
        // zero crossing the same cut would make no jump.
        Assert.Empty(SoundCheck.Find(sound));

        // A quarter of a wave later it is at its height.
        for (int i = Stereo.Rate / 2 + Stereo.Rate / 880; i < sound.Sound.Length; i++)
            sound.Sound.Right[i] *= .6f;
        Assert.Contains(SoundCheck.Find(sound), x => x.StartsWith("it clicks at 0.5", StringComparison.Ordinal));

        // Eight times the amplitude is about 18 dB more, enough to break both the loudness and the
        // peak limit.
        sound.Sound.Scale(8);
        Assert.Contains(SoundCheck.Find(sound), x => x.StartsWith("its loudness", StringComparison.Ordinal));
        Assert.Contains(SoundCheck.Find(sound), x => x.StartsWith("it peaks", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("flute mel 1 - 5 - | 6 - 5 -", "the melody has 2 bars, its section 1")]
    [InlineData("flute mel 1 - 8 -", "\"8\" is no step of a scale")]
    [InlineData("flute mel 1 - 5 - ; loud=1", "nothing here knows \"loud=\"")]
    [InlineData("flute mel b2 - - -", "rub in bar 1")]
    [InlineData("horn mel 1 - - -", "\"horn\" is neither a track")]
    [InlineData("flute mel . . . .", "this track never plays")]
    public void A_slip_in_a_score_is_named_with_its_line(string line, string message)
    {
        // The section has one chord and thus one bar, which is why a melody of two bars is a slip.
        // Reading stands outside the Throws below, so these faults have to appear when the piece
        // is played, not when its text is read.
        var book = Read($"piece Music/Test key=D bpm=120 loop=0 tail=1\n  track flute i=flute\n  track harp i=harp n=3 lo=50 hi=69\n  section a : D\n    {line}\n    harp pad\n  form a\n");

        var error = Assert.Throws<InvalidDataException>(() => FinishedSound.Play(book.Sounds[0], book));

        Assert.Contains(message, error.Message, StringComparison.Ordinal);
        Assert.Contains("test.txt:", error.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void Sounds_that_are_made_at_the_same_time_can_share_an_instrument()
    {
        string[] names = [.. Enumerable.Range(0, 40).Select(x => $"o{x}")];
        for (int round = 0; round < 100; round++)
        {
            // Each round needs new options, since reading marks them as read and a second round
            // would find the marks already set.
            var shared = DefinitionLine.Read($"instrument harp {string.Join(' ', names.Select(x => $"{x}=1"))}", "test").Options;
            Parallel.For(0, 8, _ =>
            {
                // Each thread reads all 40 names before it checks. If simultaneous reads lost a
                // mark, CheckAllRead would complain about an option that was read.
                foreach (string name in names)
                    shared.Number(name, 0);
                shared.CheckAllRead();
            });
        }
    }

    private static SoundBook Read(string text) => new(Definition.ReadAll(Orchestra + text, "test.txt"));

    /// <summary>The pitch near a frequency at which the sound repeats itself best over many periods.</summary>
    private static double FindPitch(ReadOnlySpan<float> sound, double near)
    {
        // Tries 121 frequencies in steps of half a cent; around 440 Hz they reach from about 432.4
        // to 447.7. An instrument further off gets the strongest of these, not its true pitch.
        double best = 0, most = double.MinValue;
        for (double cents = -30; cents <= 30; cents += .5)
        {
            double frequency = near * Math.Pow(2, cents / 1200), re = 0, im = 0;
            for (int i = 0; i < sound.Length; i++)
            {
                // The window rises from 0 to 1 in the middle and falls again, so that the cut ends
                // of the sample do not blur the result.
                double window = .5 - .5 * Math.Cos(2 * Math.PI * i / sound.Length), turn = 2 * Math.PI * frequency * i / Stereo.Rate;
                re += window * sound[i] * Math.Cos(turn);
                im += window * sound[i] * Math.Sin(turn);
            }

            // The sum of both squares does not depend on where in its wave the sound begins.
            if (re * re + im * im > most)
                (best, most) = (frequency, re * re + im * im);
        }

        return best;
    }
}
