namespace RuvAzor.Data;

/// <summary>Anything that reaches the client as an event of the game.</summary>
public interface IGameEvent;
