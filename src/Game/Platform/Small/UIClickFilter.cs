namespace OrvikClient.Platform;

/// <summary>Marks what counts as touched where the rest of the interface lets touches through to the game.</summary>
public sealed class UIClickFilter : Component;
