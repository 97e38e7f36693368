/*
 * Shows one element as chosen or wanted and passes a click on to CatchManager. A click does not
 * change the button's own look: the control that holds it calls SetPressed and SetRequired when it
 * redraws. The two marks are independent, so a button can carry both.
 */
using OrvikClient.Helpers;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>The button of one element.</summary>
public class MagicButtonView : Component
{
    private readonly SceneObject? viewHilite;
    private readonly SceneObject viewActive;
    private readonly SceneObject viewNormal;
    private readonly PulseColor pulseAnim;
    private readonly AudioClip? sound;

    public MagicElementsType magicType { get; private set; }

    public void OnClick()
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, sound);
        CatchManager.S.MagicType = magicType;
    }

    /// <summary>It is the one that the wand shoots.</summary>
    public void SetPressed(bool v)
    {
        viewHilite?.SetActive(v);
        viewActive.SetActive(v);
        viewNormal.SetActive(!v);
    }

    /// <summary>It would hit more.</summary>
    public void SetRequired(bool v)
    {
        pulseAnim.Owner.SetActive(v);
        pulseAnim.IsPlaying = v;
    }
}
