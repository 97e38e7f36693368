namespace Desktop.Drawing;

/// <summary>What the game's things became on the graphics card. What has not been drawn for a while is freed.</summary>
/// <param name="make">Sends the thing to the graphics card.</param>
/// <param name="version">Changes when it must be sent anew.</param>
/// <param name="renew">Sends it anew into what was there; else that is replaced.</param>
internal sealed class GpuStore<TThing, TSent>(Func<TThing, TSent> make, Func<TThing, int> version, Action<TSent, TThing>? renew = null) : IDisposable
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
            if (entries.TryGetValue(thing, out var entry) && entry.Version != wanted && renew != null)
            {
                renew(entry.Sent, thing);
                entry.Version = wanted;
            }
            else if (entry?.Version != wanted)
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

        public int Version { get; set; } = version;

        public int LastFrame { get; set; }
    }
}
