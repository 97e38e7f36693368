using RuvAzor.Data;

namespace OrvikClient.Logic;

public static class ConnectionResultExtensions
{
    /// <summary>True when trying again makes no sense.</summary>
    public static bool IsFatalError(this NetworkResult result) => result is
        NetworkResult.Disconnected or NetworkResult.UnknownError or NetworkResult.NeedUpdateClient or NetworkResult.UserBanned;

    public static NetworkResult ToClientResult(this ConnectionFailedReason serverError) =>
        Enums.IsDefined(serverError) ? (NetworkResult)serverError : NetworkResult.UnknownError;
}
