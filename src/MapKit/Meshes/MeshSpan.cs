namespace MapKit;

/// <summary>Some corners of a part that follow each other.</summary>
public readonly record struct MeshSpan(MeshPart Part, int First, int Count);
