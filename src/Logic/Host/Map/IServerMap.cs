namespace RuvAzor.Host;

/// <summary>What the client sees of the player's map.</summary>
public interface IServerMap;
