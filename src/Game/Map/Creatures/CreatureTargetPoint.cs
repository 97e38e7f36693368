namespace OrvikClient.Map;

/// <summary>Marks a weak point on a creature.</summary>
public sealed class CreatureTargetPoint : Component;
