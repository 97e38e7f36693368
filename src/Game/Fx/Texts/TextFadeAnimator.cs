using System.Collections;
using OrvikClient.Platform;
using RuvAzor.Host;

namespace OrvikClient.Fx;

/// <summary>Shows messages in the middle of the screen, one after the other, each fading in and out.</summary>
public sealed class TextFadeAnimator : Component
{
    private readonly Text text;
    private readonly Image? background;
    private readonly float fadeInTime = 0.5f;
    private readonly Ease fadeIn = Ease.InCubic;
    private readonly float visibleTime = 0.5f;
    private readonly float fadeOutTime = 0.5f;
    private readonly Ease fadeOut = Ease.OutCubic;

    /// <summary>Seconds between two messages.</summary>
    private readonly float invisibleTime;

    private readonly bool autostart;
    private readonly string[] messagesList = [];

    [NotCopied]
    private Routine? sequence;

    public void Play() => Play(messagesList);

    public void Play(IReadOnlyList<string> textList) => PlayAndWaitAsync(textList).RunInParrallel(configureAwait: true);

    public Task PlayAndWaitAsync(AudioClip? audioClip = null) => PlayAndWaitAsync(audioClip, messagesList);

    public Task PlayAndWaitAsync(IReadOnlyList<string> textList) => PlayAndWaitAsync(null, textList);

    /// <summary>Completes when the last message has gone, or when another sequence or <see cref="Stop"/> ends this one.</summary>
    public async Task PlayAndWaitAsync(AudioClip? audioClip, IReadOnlyList<string> textList)
    {
        Owner.SetActive(true);
        Stop();
        await (sequence = StartRoutine(Show(audioClip, textList)));
    }

    public void Stop()
    {
        sequence?.Stop();
        sequence = null;
        Tween.Kill(text);
        SetActive(false);
    }

    protected override void OnEnable()
    {
        if (autostart)
            Play();
        else
            Stop();
    }

    protected override void OnDisable() => Stop();

    private IEnumerator Show(AudioClip? sound, IReadOnlyList<string> messages)
    {
        SetActive(true);
        for (int i = 0; i < Math.Max(1, messages.Count); i++)
        {
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, sound);
            SetAlpha(0);
            if (i < messages.Count)
                text.Value = messages[i];
            if (i > 0 && invisibleTime > 0)
                yield return Wait.Seconds(invisibleTime);
            yield return Tween.Run(text, fadeInTime, SetAlpha).Eased(fadeIn);
            if (visibleTime > 0)
                yield return Wait.Seconds(visibleTime);
            yield return Tween.Run(text, fadeOutTime, x => SetAlpha(1 - x)).Eased(fadeOut);
        }

        SetActive(false);
    }

    private void SetActive(bool isActive)
    {
        background?.Owner.SetActive(isActive);
        text.Owner.SetActive(isActive);
    }

    private void SetAlpha(float alpha)
    {
        text.Alpha = alpha;
        if (background != null)
            background.Alpha = alpha;
    }
}
