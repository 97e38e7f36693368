namespace Desktop.Drawing;

/// <summary>What the game's things became on the graphics card. What has not been drawn for a while is freed.</summary>
/// <param name="make">Sends the thing to the graphics card.</param>
/// <param name="version">Changes when it must be sent anew.</param>
internal sealed class GpuStore<TThing, TSent>(Func<TThing, TSent> make, Func<TThing, int> version) : IDisposable
    where TThing : class
    where TSent : class, IDisposable
{
    private const int PatientFrames = 1200;

    private readonly Dictionary<TThing, Entry> entries = new(ReferenceEqualityComparer.Instance);
    private int frame;

    public TSent this[TThing thing]
    {
        get
        {
            int wanted = version(thing);
            if (!entries.TryGetValue(thing, out var entry) || entry.Version != wanted)
            {
                entry?.Sent.Dispose();
                entries[thing] = entry = new Entry(make(thing), wanted);
            }

            entry.LastFrame = frame;
            return entry.Sent;
        }
    }

    public void EndFrame()
    {
        if (++frame % PatientFrames == 0)
            Free(x => frame - entries[x].LastFrame > PatientFrames);
    }

    public void Free(Func<TThing, bool> isOver)
    {
        // Nearly always there is nothing to free, and removing is allowed while going through a dictionary.
        foreach (var (thing, entry) in entries)
        {
            if (!isOver(thing))
                continue;
            entry.Sent.Dispose();
            entries.Remove(thing);
        }
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Sent.Dispose();
        entries.Clear();
    }

    private sealed class Entry(TSent sent, int version)
    {
        public TSent Sent { get; } = sent;

        public int Version { get; } = version;

        public int LastFrame { get; set; }
    }
}
