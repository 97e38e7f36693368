using System.Collections.Concurrent;
using ContentTool.Building;

namespace ContentTool.Sounds;

/// <summary>Plays all music, effects and voices of the game from their definitions and packs them.</summary>
public sealed class SoundStep : IContentStep
{
    /// <summary>Goes up when a definition no longer gives the sound it gave before; all kept sounds are then made anew.</summary>
    private const int Recipe = 2;

    private const int Threads = 4;

    public string Name => "sounds";

    public IReadOnlyList<string> Sources => ["sounds"];

    public void Build(BuildContext context)
    {
        var book = SoundBook.Read(Path.Combine(context.ContentFolder, "sounds"));
        var errors = new ConcurrentBag<string>();
        // The pieces come first: they take longest.
        var order = book.Sounds.OrderBy(x => x.Kind == "piece" ? 0 : 1).ToList();
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = Threads }, sound =>
        {
            try
            {
                context.Write(sound.Name + ".ogg", context.Keep($"{Recipe}\n{book.TextOf(sound)}", () => Packing.Pack(FinishedSound.Play(sound, book))));
            }
            catch (InvalidDataException ex)
            {
                errors.Add($"{sound.Name}: {ex.Message}");
            }
        });
        if (!errors.IsEmpty)
            throw new InvalidDataException(string.Join(Environment.NewLine, errors.Order(StringComparer.Ordinal)));
    }
}
