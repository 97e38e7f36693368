using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>Requests of a player who is logged in.</summary>
public static class LobbyConnectionExtensions
{
    public static async Task<ServerResponse> PostAsync(
        this IRemoteServerConnection connection, NetOperationRequest request, OperationType opType, CancellationToken ct) =>
        new(await connection.PostInternalAsync(request, opType, reqFullConnection: true, ct));

    public static async Task<ServerOperationResponse<T>> PostAsync<T>(
        this IRemoteServerConnection connection, NetOperationRequest request, OperationType opType, CancellationToken ct)
        where T : NetOperationResult =>
        new(await connection.PostInternalAsync(request, opType, reqFullConnection: true, ct));
}
