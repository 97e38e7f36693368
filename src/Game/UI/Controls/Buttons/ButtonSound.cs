/*
 * Plays a sound at the Clicking event and passes the Click that follows on to the parent, so that
 * this element doesn't swallow it. Both kinds must be wanted for this.
 */
using OrvikClient.Platform;
using OrvikClient.UI.Core;

namespace OrvikClient.UI.Controls;

/// <summary>The sound of a click. It hands the click on to the next element outwards that wants one.</summary>
public sealed class ButtonSound : Component, IPointerTarget
{
    private readonly float volume = 1;
    private readonly float pitch = 1;
    private AudioClip? audioClip;

    /// <summary>
    /// Without a control there is nothing that could be disabled, so the sound may play.
    /// </summary>
    public bool CanPlay => GetComponent<Control>() is null or { IsClickable: true, Enabled: true };

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Clicking or PointerEventKind.Click;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Click)
            Engine.Interface.Pointer.Send(Node.Parent?.Owner, kind, data);
        else if (CanPlay)
            Play();
    }

    public void Play()
    {
        if (SoundManager.S == null)
            return;
        // The default is looked up at the first play and kept; while there is no WindowManager,
        // the next play tries again.
        audioClip ??= WindowManager.S?.DefaultButtonClickSound;
        SoundManager.S.PlaySoundFX(SoundManager.SoundSource.UI, audioClip, volume, pitch);
    }
}
