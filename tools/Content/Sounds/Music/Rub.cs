namespace ContentTool.Sounds;

/// <summary>Finds tones of different parts that lie a semitone or a minor ninth apart for so long that it hurts.</summary>
internal static class Rub
{
    private const double LongestBeats = .75;

    public static IEnumerable<string> Find(Piece piece)
    {
        double longest = LongestBeats * piece.Beat.Length;
        var tones = piece.Tracks.Where(x => x.Instrument is not DrumKit).SelectMany(x => x.Notes.Select(note => (Track: x, Note: note))).OrderBy(x => x.Note.Start).ToList();
        for (int i = 0; i < tones.Count; i++)
        {
            for (int j = i + 1; j < tones.Count && tones[j].Note.Start < tones[i].Note.End - longest; j++)
            {
                var (one, other) = (tones[i].Note, tones[j].Note);
                if (Math.Abs(one.Key - other.Key) is 1 or 13 && Math.Min(one.End, other.End) - other.Start > longest)
                    yield return $"{tones[i].Track.Line} and {tones[j].Track.Line} rub in bar {(int)(other.Start / piece.Beat.Length / piece.Beat.PerBar) + 1} ({one.Key} and {other.Key})";
            }
        }
    }
}
