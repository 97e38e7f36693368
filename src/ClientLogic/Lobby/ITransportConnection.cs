using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>A link on which both sides may speak at any time.</summary>
public interface ITransportConnection
{
    event Action? OnConnectionCompleted;

    /// <summary>The link is lost, or a message on it came to grief; <see cref="IsConnected"/> tells which.</summary>
    event Action<NetworkException>? OnError;

    event Action<NetResult>? OnMessage;

    /// <summary>It was closed by <see cref="Disconnect"/>.</summary>
    event Action? OnClosed;

    bool IsConnected { get; }

    /// <param name="address">Where the server is.</param>
    /// <param name="authData">A name and a password with a colon in between, in Base64; anything else stands for none.</param>
    Task ConnectAsync(string address, string authData);

    void Disconnect();

    /// <summary>False without a link.</summary>
    bool Send(NetRequest request);

    /// <summary>The same as text, where the link has such a form.</summary>
    bool SendText(NetRequest request);
}
