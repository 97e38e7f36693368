/*
 * Makes a window element leap and throws gold stars from it, with the matching sound as a separate
 * call. The leap runs even when the star effect or its root is missing; the stars destroy their
 * own object once played.
 */
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using OrvikClient.UI.Core;

namespace OrvikClient.Collection;

/// <summary>Something of the player's has grown: its place in a window leaps, and stars fly from it.</summary>
internal static class Cheer
{
    /// <summary>How long the place leaps.</summary>
    public const float Seconds = UpSeconds + DownSeconds;

    private const string Stars = "Effects/StarBurstGold";
    private const string Sound = "Sounds/Upgrade";
    private const float Leap = 1.35f;
    private const float UpSeconds = 0.12f;
    private const float DownSeconds = 0.5f;

    public static void For(RectNode place)
    {
        // A second call within the 0.62 seconds of a leap would otherwise compete with the running
        // tween and start from a half-grown scale.
        Tween.Kill(place);
        place.SetLocalScale(1);
        place.ScaleTo(Leap, UpSeconds).Eased(Ease.OutCubic).Then(place.ScaleTo(1, DownSeconds).Eased(Ease.OutBack));
        if (Engine.Current.Resources.Load<ParticleFx>(Stars) is not { } template || WindowManager.S.ScreenTapFxRoot is not { } root)
            return;
        var stars = template.Instantiate(root);
        stars.Node.SetLayer(Layers.UI);
        // Uses the centre of the rectangle, so the stars start mid-element wherever its pivot
        // lies.
        stars.Node.Position = place.ToWorldPoint(new Vector3(place.LocalRect.Center, 0));
        stars.Play(onComplete: x => x.Owner.Destroy());
    }

    public static void Sing() => SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, Engine.Current.Resources.Load<AudioClip>(Sound));
}
