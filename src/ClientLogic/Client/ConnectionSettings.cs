namespace OrvikClient.Logic;

public sealed class ConnectionSettings
{
    /// <summary>Where "{0}" stands, the chosen address goes.</summary>
    public string serverURL { get; set; } = "";

    public string clientKey { get; set; } = "";
}
