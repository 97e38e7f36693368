using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Answers lobby requests inside the process.</summary>
public interface ILocalRequestDispatcher
{
    Task<NetOperationResult[]> PostLocalRequestAsync(NetOperationRequest req, CancellationToken cancel);
}
