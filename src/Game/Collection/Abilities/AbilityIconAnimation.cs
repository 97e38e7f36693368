using System.Collections;
using OrvikClient.Helpers;
using OrvikClient.UI.Controls;

namespace OrvikClient.Collection;

/// <summary>The icon of an ability that has grown swells and shines.</summary>
public sealed class AbilityIconAnimation : UIAnimation
{
    private readonly RectNode scaleRoot;
    private readonly Control glow;
    private readonly float scale = 1.25f;
    private readonly float fadeInTimeSec = 0.1f;
    private readonly Ease fadeIn = Ease.InCubic;
    private readonly float fadeOutTimeSec = 0.5f;
    private readonly Ease fadeOut = Ease.OutCubic;

    protected override void OnCreate() => glow.Owner.SetActive(false);

    protected override IEnumerator DoAnimationAsync()
    {
        scaleRoot.SetLocalScale(1);
        glow.Owner.SetActive(true);
        yield return Fade(scale, 1, fadeInTimeSec, fadeIn);
        yield return Fade(1, 0, fadeOutTimeSec, fadeOut);
    }

    protected override void DoStop()
    {
        Tween.Kill(scaleRoot);
        Tween.Kill(glow);
        scaleRoot.SetLocalScale(1);
        glow.Owner.SetActive(false);
    }

    private IWait Fade(float toScale, float toAlpha, float seconds, Ease ease)
    {
        float from = 1 - toAlpha;
        scaleRoot.ScaleTo(toScale, seconds).Eased(ease);
        Tween.Run(glow, seconds, t => glow.Alpha = float.Lerp(from, toAlpha, t)).Eased(ease);
        return Wait.Seconds(seconds);
    }
}
