using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>An answer with the result that was asked for.</summary>
public sealed class ServerOperationResponse<T> : ServerResponse
    where T : NetOperationResult
{
    public ServerOperationResponse(NetOperationResult[] results)
        : base(results) => Result = Get<T>(required: true)!;

    public T Result { get; }
}
