using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>
/// What the lobby has answered. Whoever asked takes the results that were asked for; all others are events that the lobby sends along.
/// </summary>
public class ServerResponse(NetOperationResult[] results)
{
    public OperationResultData[] Results { get; } = results.SelectToArray(x => new OperationResultData(x));

    /// <summary>Takes the first such result that nobody has taken yet.</summary>
    public T? Get<T>(bool required)
        where T : NetOperationResult
    {
        var entry = Array.Find(Results, x => !x.IsProcessed && x.Result is T);
        if (entry == null && required)
        {
            throw new RequestFailedException(
                $"{typeof(T).Name} result is expected, but returned: {string.Join(',', Results.AsEnumerable())}");
        }

        entry?.IsProcessed = true;
        return entry?.Result as T;
    }

    /// <summary>Hands on what nobody has taken.</summary>
    /// <param name="ct">Ends the wait.</param>
    /// <param name="addToQueue">Let the events wait their turn.</param>
    public async Task ApplyAsync(CancellationToken ct, bool addToQueue)
    {
        foreach (var entry in Results.Where(x => !x.IsProcessed))
        {
            if (entry.Result is not (TimeSyncRes or IGameEvent))
                throw new RequestFailedException($"Expected 'IGameEvent' type but found {entry.Result.GetType().FullName}");
            entry.IsProcessed = true;
            if (entry.Result is not IGameEvent ev)
                continue;
            if (addToQueue)
                await Client.S.GameEventQueue.AddEventAsync(ev, ct);
            else
                Client.S.GameEvents.ApplyEvent(ev);
        }
    }

    public sealed class OperationResultData(NetOperationResult result)
    {
        public NetOperationResult Result => result;

        public bool IsProcessed { get; set; }

        public override string ToString() => $"[{result} processed={IsProcessed}]";
    }
}
