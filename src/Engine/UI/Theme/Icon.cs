namespace SceneEngine;

/// <summary>A small picture drawn from paths in a box of 24 by 24, sharp at every size.</summary>
public sealed record Icon(string Name, IReadOnlyList<IconPart> Parts)
{
    public const float Box = 24;
}
