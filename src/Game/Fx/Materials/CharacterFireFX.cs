using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>Lets three masks of flames run over a body, each at its own speed.</summary>
public sealed class CharacterFireFX : Component
{
    private static readonly string[] Masks = ["_Mask0", "_Mask1", "_Mask2"];

    private readonly float uvAnimationRate0 = 1;
    private readonly float uvAnimationRate1 = 1;
    private readonly float uvAnimationRate2 = 1;

    [NotCopied]
    private Renderer r;

    private Vector3 uvOffset;

    protected override void OnCreate()
    {
        r = Owner.GetExistingComponent<Renderer>()!;
        uvOffset = new Vector3(Engine.Luck.NextSingle(), Engine.Luck.NextSingle(), Engine.Luck.NextSingle());
    }

    protected override void OnLateUpdate()
    {
        uvOffset += new Vector3(uvAnimationRate0, uvAnimationRate1, uvAnimationRate2) * Frame.Delta;
        if (!r.Enabled || r.Material is not { } material)
            return;
        for (int i = 0; i < Masks.Length; i++)
        {
            var old = material.GetPlacement(Masks[i]);
            material.SetPlacement(Masks[i], new Vector2(old.X, old.Y), new Vector2(uvOffset[i], old.W));
        }
    }
}
