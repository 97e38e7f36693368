namespace OrvikClient.Logic;

/// <summary>Where and how to look for a lobby; without addresses the game is played alone.</summary>
public sealed class ConnectionConfig
{
    public UrlConnectionMode Mode { get; set; }

    public List<string> Urls { get; set; } = [];

    public CancellationToken CancellationToken { get; set; }

    public override string ToString() => $"{Mode} [{string.Join(',', Urls)}]";
}
