namespace RuvAzor.Lobby;

/// <summary>The hashes of a player's present session and the one before, and when he was last there.</summary>
internal sealed record KnownSession(byte[]? Present, byte[]? Before, long Seen);
