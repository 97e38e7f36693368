using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>The lobby's reply is not what was asked for.</summary>
public sealed class RequestFailedException(NetOperationError error) : NetworkException(error.Message)
{
    public RequestFailedException(string message)
        : this(new NetOperationError { Message = message })
    {
    }

    public NetOperationError Error => error;
}
