using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>Carries requests to a server.</summary>
public interface IConnection
{
    /// <summary>The results, as the server sends them.</summary>
    /// <exception cref="NetworkException">The request did not get through, or was refused.</exception>
    Task<NetOperationResult[]?> SendAsync(NetOperationSessionData? session, NetOperationRequest request, CancellationToken ct);
}
