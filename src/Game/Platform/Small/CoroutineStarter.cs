namespace OrvikClient.Platform;

/// <summary>Has no routines of its own; others start theirs on it, so that they end with its object.</summary>
public sealed class CoroutineStarter : Component;
