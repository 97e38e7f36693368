namespace OrvikClient.Map;

/// <summary>Ground that the player has to see.</summary>
/// <param name="Middle">In the scene.</param>
/// <param name="Radius">Metres.</param>
public readonly record struct SeenPlace(Vector3 Middle, float Radius);
