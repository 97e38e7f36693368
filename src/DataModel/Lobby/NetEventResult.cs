namespace RuvAzor.Data;

/// <summary>An event that the lobby has kept for the player.</summary>
public abstract class NetEventResult : NetOperationResult, IGameEvent;
