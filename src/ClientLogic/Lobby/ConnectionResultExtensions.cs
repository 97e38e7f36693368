using System.Net;
using RuvAzor.Data;

namespace OrvikClient.Logic;

public static class ConnectionResultExtensions
{
    /// <summary>True when trying again makes no sense.</summary>
    public static bool IsFatalError(this NetworkResult result) => result is
        NetworkResult.Disconnected or NetworkResult.UnknownError or NetworkResult.NeedUpdateClient or NetworkResult.UserBanned;

    /// <summary>What was asked for; a refusal is thrown.</summary>
    public static NetOperationResult[]? GetResult(this NetOperationResultMsg answer) => answer switch
    {
        { Success: true } => answer.Result,
        { ErrorReport: ConnectionFailedError refusal } => throw new NetworkErrorException(refusal.Reason.ToClientResult(), refusal.Message, refusal.Args),
        _ => throw new RequestFailedException(answer.ErrorReport ?? new NetOperationServerError()),
    };

    public static NetworkResult ToClientResult(this ConnectionFailedReason serverError) =>
        Enums.IsDefined(serverError) ? (NetworkResult)serverError : NetworkResult.UnknownError;

    /// <summary>How the lobby refuses a request without looking at it.</summary>
    public static NetworkResult ToClientResult(this HttpStatusCode status) => (int)status switch
    {
        460 or 462 => NetworkResult.NeedUpdateClient,
        461 => NetworkResult.UnknownError,
        463 => NetworkResult.MaintenanceMode,
        var code when Enums.IsDefined((ConnectionFailedReason)code) => (NetworkResult)code,
        _ => NetworkResult.NetTransportError,
    };
}
