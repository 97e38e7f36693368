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
            if (entry.Result is TimeSyncRes)
                entry.IsProcessed = true;
            else
                await ApplyEventAsync(entry, addToQueue, ct);
        }
    }

    /// <summary>Applies the first such event at once.</summary>
    public Task ApplyFirstAsync<T>()
        where T : NetOperationResult =>
        ApplyEventAsync(Results.First(x => !x.IsProcessed && x.Result is T), addToBuffer: false, CancellationToken.None);

    public static Task ApplyEventAsync(OperationResultData operationResultData, bool addToBuffer, CancellationToken ct)
    {
        if (operationResultData.Result is not IGameEvent ev)
            throw new RequestFailedException($"Expected 'IGameEvent' type but found {operationResultData.Result.GetType().FullName}");
        operationResultData.IsProcessed = true;
        if (addToBuffer)
            return Client.S.GameEventQueue.AddEventAsync(ev, ct);
        Client.S.GameEvents.ApplyEvent(ev);
        return Task.CompletedTask;
    }

    public sealed class OperationResultData(NetOperationResult result)
    {
        public NetOperationResult Result => result;

        public bool IsProcessed { get; set; }

        public override string ToString() => $"[{result} processed={IsProcessed}]";
    }
}
