namespace RuvAzor.Lobby;

/// <summary>A player and the hash of his session's id.</summary>
internal sealed record Caller(long Player, byte[] Session);
