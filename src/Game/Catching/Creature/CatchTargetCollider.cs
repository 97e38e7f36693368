namespace OrvikClient.Catching;

/// <summary>Marks the collider of a weak point.</summary>
public sealed class CatchTargetCollider : Component;
