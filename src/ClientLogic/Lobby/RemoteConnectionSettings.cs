namespace OrvikClient.Logic;

/// <summary>A document on the web that says where the lobby is.</summary>
public sealed class RemoteConnectionSettings
{
    /// <summary>The best one first.</summary>
    public string[]? serverAddress { get; set; }
}
