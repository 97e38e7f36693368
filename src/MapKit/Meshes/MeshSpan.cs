namespace MapKit;

/// <summary>Some corners of a part that follow each other; none without a part.</summary>
public readonly record struct MeshSpan(MeshPart? Part, int First, int Count);
