namespace RuvAzor.Lobby;

/// <summary>More changes wait than the disk can take in a reasonable time.</summary>
public sealed class OverloadException() : Exception("Too many changes wait");
