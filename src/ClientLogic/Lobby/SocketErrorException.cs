namespace OrvikClient.Logic;

/// <summary>Something went wrong on an open link.</summary>
public sealed class SocketErrorException(int code, string message, Exception? innerException = null) : NetworkException(message, innerException)
{
    public int Code => code;

    public override string Message => $"[{code}] {base.Message}";
}
