namespace SceneEngine.Models;

/// <summary>The four numbers through which clips change a face.</summary>
/// <param name="Lids">1 open, 0 closed.</param>
/// <param name="Mouth">How far the mouth opens at least, 0 to 1.</param>
/// <param name="Mood">Added to the eyes' mood: 0 sweet, 0.5 fierce.</param>
/// <param name="Glow">Extra light on the body, 0 to 1.</param>
public readonly record struct FaceValues(float Lids, float Mouth, float Mood, float Glow)
{
    public static readonly FaceValues Rest = new(1, 0, 0, 0);

    public static FaceValues Lerp(FaceValues a, FaceValues b, float share) => new(
        float.Lerp(a.Lids, b.Lids, share), float.Lerp(a.Mouth, b.Mouth, share), float.Lerp(a.Mood, b.Mood, share), float.Lerp(a.Glow, b.Glow, share));
}
