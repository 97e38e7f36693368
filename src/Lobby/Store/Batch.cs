using System.Security.Cryptography;

namespace RuvAzor.Lobby;

/// <summary>Changes that become safe together.</summary>
internal sealed class Batch(Link link)
{
    private const int EventParts = 16;

    private readonly SortedDictionary<int, (int Players, long Progress)> contributions = [];

    public Link Link => link;

    /// <summary>Adds to a run of the common event.</summary>
    public void Contribute(int iteration, int players, int progress)
    {
        var sum = contributions.GetValueOrDefault(iteration);
        contributions[iteration] = (sum.Players + players, sum.Progress + progress);
    }

    /// <summary>
    /// All players share the event: it is changed once and last, and lies in several rows, so that those who write at the same time seldom meet.
    /// </summary>
    public async Task EndAsync()
    {
        int part = RandomNumberGenerator.GetInt32(EventParts);
        foreach (var (iteration, (players, progress)) in contributions)
        {
            await link.RunAsync($"""
                insert into event_part (iteration, part, players, progress) values ({iteration}, {part}, {players}, {progress})
                on conflict (iteration, part) do update
                set players = event_part.players + excluded.players, progress = event_part.progress + excluded.progress
                """);
        }
    }
}
