namespace RuvAzor.Lobby;

/// <summary>Changes that become safe together.</summary>
internal sealed class Batch(Link link)
{
    private readonly SortedDictionary<int, (int Players, long Progress)> contributions = [];

    public Link Link => link;

    /// <summary>Adds to a run of the common event.</summary>
    public void Contribute(int iteration, int players, int progress)
    {
        var sum = contributions.GetValueOrDefault(iteration);
        contributions[iteration] = (sum.Players + players, sum.Progress + progress);
    }

    /// <summary>All players share the event's row: it is changed once and last.</summary>
    public async Task EndAsync()
    {
        foreach (var (iteration, (players, progress)) in contributions)
        {
            await link.RunAsync($"""
                insert into common_event (iteration, players, progress) values ({iteration}, {players}, {progress})
                on conflict (iteration) do update
                set players = common_event.players + excluded.players, progress = common_event.progress + excluded.progress
                """);
        }
    }
}
