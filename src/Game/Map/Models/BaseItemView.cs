using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>The model of something that is no creature and no person. Its clips are those that every such model has.</summary>
public abstract class BaseItemView : Component
{
    protected const string IdleClip = "Idle";
    private const string CollectClip = "Collect";

    [NotCopied]
    protected ModelRenderer Model { get; private set; }

    [NotCopied]
    protected ClipPlayer Player { get; private set; }

    /// <summary>It jumps up and is gone; gives the seconds that this takes, 0 when it cannot.</summary>
    public float PlayCollectAnimation()
    {
        if (Player.Find(CollectClip) is not { } clip)
            return 0;
        Player.Play(clip);
        return clip.Length;
    }

    protected override void OnCreate()
    {
        Model = Owner.GetExistingComponent<ModelRenderer>()!;
        Player = Owner.GetExistingComponent<ClipPlayer>()!;
    }
}
