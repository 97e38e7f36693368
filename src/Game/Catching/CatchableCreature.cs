namespace OrvikClient.Catching;

/// <summary>The creature that is being caught.</summary>
public sealed class CatchableCreature : Component;
