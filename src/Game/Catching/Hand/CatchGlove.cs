using OrvikClient.Helpers;
using SceneEngine.Models;

namespace OrvikClient.Catching;

/// <summary>The player's hand as he sees it in a catch.</summary>
public sealed class CatchGlove : Component
{
    private ModelRenderer mesh;

    public ClipPlayer AnimPlayer { get; private set; }

    /// <summary>Where it holds a wand.</summary>
    public Node MagicWandRefPoint => mesh.PointNode(PointNames.Hold);

    /// <summary>Where thrown bombs leave it.</summary>
    public Node AbilityRefPoint => mesh.PointNode(PointNames.Fire);

    protected override void OnCreate()
    {
        mesh = Owner.GetExistingComponent<ModelRenderer>()!;
        AnimPlayer = Owner.GetExistingComponent<ClipPlayer>()!;
        AnimPlayer.AlwaysAnimates = true;
    }
}
