namespace OrvikClient.Map;

/// <summary>Something that the player has to see.</summary>
/// <param name="Middle">In the scene, as high above the ground as houses may reach before it.</param>
/// <param name="Radius">Metres to both sides.</param>
public readonly record struct SeenPlace(Vector3 Middle, float Radius);
