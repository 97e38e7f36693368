using OrvikClient.Helpers;
using OrvikClient.Platform;

namespace OrvikClient.Map;

/// <summary>The model of something that is no creature and no person. Its clips are those that every such model has.</summary>
public abstract class BaseItemView : Component
{
    protected const string IdleClip = "Idle";
    private const string CollectClip = "Collect";

    /// <summary>Heard when the player takes or opens it.</summary>
    private readonly AudioClip? sound;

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
        PlaySound();
        return clip.Length;
    }

    protected void PlaySound() => SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Scene, sound);

    protected override void OnCreate()
    {
        Model = Owner.GetExistingComponent<ModelRenderer>()!;
        Player = Owner.GetExistingComponent<ClipPlayer>()!;
    }
}
