namespace OrvikClient.Helpers;

/// <summary>Changes the clip of the <see cref="AudioSource"/> beside it by fading the old one out and the new one in.</summary>
public sealed class FadeAudioSource : Component
{
    private AudioSource? source;
    private FadeState fadeState = FadeState.None;
    private AudioClip? nextClip;
    private bool nextClipLoop;
    private float nextClipVolume;

    /// <summary>A clip was taken off the source and may be forgotten.</summary>
    public event Action<AudioClip>? OnClipDeleted;

    public enum FadeState
    {
        None = 0,
        FadingOut = 1,
        FadingIn = 2,
    }

    /// <summary>At this volume a clip has faded out.</summary>
    public float FadeOutThreshold { get; set; } = 0.05f;

    /// <summary>How much the volume changes in a second.</summary>
    public float FadeSpeed { get; set; } = 0.05f;

    public AudioClip? Clip => Source?.Clip;

    public bool IsPlaying => Source?.IsPlaying ?? false;

    public bool Loop => Source?.Loop ?? false;

    public float Volume => Source?.Volume ?? 0;

    private AudioSource? Source => source ??= this.GetExistingComponent<AudioSource>();

    /// <summary>Goes over to another clip, up to the given volume.</summary>
    public void Fade(AudioClip? clip, float volume, bool loop)
    {
        if (clip == null || Source == null)
            return;
        (nextClip, nextClipVolume, nextClipLoop) = (clip, volume, loop);
        if (Source.Enabled && Source.IsPlaying)
            fadeState = FadeState.FadingOut;
        else
            FadeToNextClip(Source);
    }

    /// <summary>Silent by and by, and then without a clip.</summary>
    public void FadeOut()
    {
        nextClip = null;
        if (IsPlaying)
            fadeState = FadeState.FadingOut;
        else
            Stop();
    }

    /// <summary>Plays the clip from its beginning and fades it in again.</summary>
    public void Play()
    {
        fadeState = FadeState.FadingIn;
        Source?.Play();
    }

    /// <summary>Silent at once, and without a clip.</summary>
    public void Stop()
    {
        fadeState = FadeState.None;
        if (Source == null)
            return;
        var old = Source.Clip;
        Source.Stop();
        Source.Clip = null;
        if (old != null)
            OnClipDeleted?.Invoke(old);
    }

    /// <summary>Stays as loud as it is now.</summary>
    public void Reset() => fadeState = FadeState.None;

    protected override void OnStart()
    {
        if (Source != null)
            Source.Volume = 0;
    }

    protected override void OnUpdate()
    {
        if (fadeState == FadeState.None || Source is not { Enabled: true } playing)
            return;
        float step = FadeSpeed * Frame.Delta;
        if (fadeState == FadeState.FadingIn)
        {
            if (playing.Volume < nextClipVolume)
                playing.Volume = Math.Min(playing.Volume + step, nextClipVolume);
            else
                fadeState = FadeState.None;
        }
        else if (playing.Volume > FadeOutThreshold)
        {
            playing.Volume -= step;
        }
        else
        {
            FadeToNextClip(playing);
        }
    }

    private void FadeToNextClip(AudioSource playing)
    {
        if (nextClip == null)
        {
            Stop();
            return;
        }

        var old = playing.Clip;
        (playing.Clip, playing.Loop, fadeState) = (nextClip, nextClipLoop, FadeState.FadingIn);
        if (playing.Enabled)
            playing.Play();
        if (old != null && old != nextClip)
            OnClipDeleted?.Invoke(old);
    }
}
