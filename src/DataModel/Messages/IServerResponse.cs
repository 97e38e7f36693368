namespace RuvAzor.Data;

/// <summary>A message between the client and the rules.</summary>
public interface IServerResponse : IGameEvent;
