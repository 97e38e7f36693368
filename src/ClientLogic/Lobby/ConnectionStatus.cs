namespace OrvikClient.Logic;

public enum ConnectionStatus
{
    Connecting = 0,
    Connected = 1,
    Disconnecting = 2,
    Disconnected = 3,
}
