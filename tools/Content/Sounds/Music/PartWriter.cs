/*
 * Turns beats within a section into timed notes on the track. The constructor reads the section's
 * options; after that Add writes single notes and AddPad whole chords, which go through Add as
 * well. Beat gives the seconds, while the dice add small errors to time and strength.
 */
namespace ContentTool.Sounds;

/// <summary>Writes the notes of one track in one section, with the small errors and accents of people.</summary>
internal sealed class PartWriter
{
    private readonly Track track;
    private readonly Beat beats;
    private readonly double start, length, human, strength;
    private readonly int octave;
    private readonly Curve swell;
    private Dice dice;

    public PartWriter(Track track, Beat beats, double start, double length, double human, Options o, ulong seed)
    {
        this.track = track;
        this.beats = beats;
        this.start = start;
        this.length = length;
        // A negative value on the track means that it has none of its own.
        this.human = track.Human < 0 ? human : track.Human;
        strength = o.Number("v", .6);
        octave = 12 * o.Whole("oct", track.Octave);
        swell = o.Curve("sw", 1);
        // Has to follow the last option read.
        o.CheckAllRead();
        dice = new Dice(seed);
    }

    public void Add(double beat, double lasting, int key, double accent = 1)
    {
        // The dice are thrown in a fixed order, so one more throw would change the notes after it.
        double late = human * dice.Human(), power = strength * accent * beats.Accent(start + beat) * (1 + .05 * dice.Either());
        // Both ends go through the beat's timing, so swing and rubato shape the length too.
        // Lateness moves the note without shortening it.
        double from = beats.At(start + beat), to = from + (beats.At(start + beat + lasting) - from) * track.Gate;
        track.Notes.Add(new Note(from + late, to - from, key + octave, Swell(beat), Swell(beat + lasting)));

        double Swell(double at) => Math.Clamp(power * swell.At(at / length), .02, 1);
    }

    /// <summary>Long chords. A tone that the next chord has too is held, not played again.</summary>
    public void AddPad(Harmony harmony)
    {
        int[][] placed = harmony.Place(track.Voicing);
        var held = new SortedDictionary<int, double>();
        // One round more than there are chords: its empty keys end whatever is still held at the
        // section's end.
        for (int i = 0; i <= placed.Length; i++)
        {
            double beat = i < placed.Length ? harmony.Changes[i].Beat : length;
            int[] keys = i < placed.Length ? placed[i] : [];
            // From C E G to A C E only G is written here; C and E keep their first beat, since
            // TryAdd leaves them alone. The list is a copy because held changes within the loop.
            foreach (var (key, since) in held.Where(x => !keys.Contains(x.Key)).ToList())
            {
                Add(since, beat - since, key);
                held.Remove(key);
            }

            foreach (int key in keys)
                held.TryAdd(key, beat);
        }
    }
}
