using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>Requests of a player who is logged in.</summary>
public static class LobbyConnectionExtensions
{
    public static async Task<ServerResponse> PostAsync(
        this IRemoteServerConnection connection, NetOperationRequest request, OperationType opType, CancellationToken ct = default) =>
        new(await connection.PostInternalAsync(request, opType, reqFullConnection: true, ct));

    public static async Task<ServerOperationResponse<T>> PostAsync<T>(
        this IRemoteServerConnection connection, NetOperationRequest request, OperationType opType, CancellationToken ct = default)
        where T : NetOperationResult =>
        new(await connection.PostInternalAsync(request, opType, reqFullConnection: true, ct));

    /// <summary>The result that is asked for; the events that come with it wait their turn.</summary>
    public static async Task<T> AskAsync<T>(this IRemoteServerConnection connection, NetOperationRequest request, OperationType opType, CancellationToken ct)
        where T : NetOperationResult
    {
        var response = await connection.PostAsync<T>(request, opType, ct);
        await response.ApplyAsync(ct, addToQueue: true);
        return response.Result;
    }

    /// <summary>Asks without a login, and takes the one result that is expected.</summary>
    public static async Task<T> SendAsync<T>(this IConnection connection, NetOperationSessionData? session, NetOperationRequest request, CancellationToken ct)
        where T : NetOperationResult
    {
        var results = await connection.SendAsync(session, request, ct) ?? [];
        return results is [T result]
            ? result
            : throw new RequestFailedException($"{typeof(T).Name} result is expected, but returned: {string.Join(',', results.AsEnumerable())}");
    }

    public static string DumpState(this IRemoteServerConnection connection) => $"[lobby] status={connection.Status}\n";
}
