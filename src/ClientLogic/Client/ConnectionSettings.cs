namespace OrvikClient.Logic;

public sealed class ConnectionSettings
{
    /// <summary>Where "{0}" stands, the chosen address goes.</summary>
    public string serverURL { get; set; } = "{0}/lobby";

    public string clientKey { get; set; } = "";
}
