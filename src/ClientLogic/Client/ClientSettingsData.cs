namespace OrvikClient.Logic;

/// <summary>The client's settings, read from a JSON text with members of these names.</summary>
public sealed class ClientSettingsData
{
    public bool editorForceNoGyroscope { get; set; }

    public ConnectionSettings lobbyServer { get; set; } = new();

    /// <summary>The lobby's addresses; the build chooses among them.</summary>
    public List<string> remoteAddress { get; set; } = [];

    public bool debugProxy { get; set; }

    public int betweenReconnectTimeoutMs { get; set; } = 15000;

    public bool enableRemoteServer { get; set; } = true;

    public bool enableOfflinePlay { get; set; }
}
