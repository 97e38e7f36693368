namespace OrvikClient.Logic;

/// <summary>A request did not get through, or the lobby refused it.</summary>
public sealed class NetworkErrorException(NetworkResult code, string message, Exception? innerException = null)
    : NetworkException(message, innerException)
{
    public NetworkErrorException(NetworkResult code, string message, string[]? args)
        : this(code, message) => Args = args;

    public NetworkResult Code => code;

    public string[]? Args { get; }

    public override string Message => $"[{(int)code}: {code}] {base.Message}";
}
