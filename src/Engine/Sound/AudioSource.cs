namespace SceneEngine;

/// <summary>Plays a clip, and any number of others once on top of it. Switched off, it falls silent.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip { get; set; }

    public bool Loop { get; set; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>The mixer's volume it obeys, see <see cref="Audio.SetParameter"/>.</summary>
    public string VolumeParameter { get; set; } = "SFX_Volume";

    /// <summary>Plays its clip as soon as it appears.</summary>
    public bool Autostart { get; set; }

    /// <summary>Takes away what is higher, in Hz; 0 for nothing.</summary>
    public float LowPass { get; set; }

    /// <summary>Takes away what is lower, in Hz; 0 for nothing.</summary>
    public float HighPass { get; set; }

    /// <summary>Its clip is sounding; clips played once don't count.</summary>
    public bool IsPlaying => Engine.Audio.Find(this) != null;

    /// <summary>Seconds into the clip.</summary>
    public float Time => Engine.Audio.Find(this)?.Time ?? 0;

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null && IsActive)
            Engine.Audio.Add(new AudioVoice(this, Clip, 1, isOneShot: false));
    }

    public void Stop() => Engine.Audio.Remove(this, oneShots: false);

    public void PlayOneShot(AudioClip clip, float volume = 1)
    {
        if (IsActive)
            Engine.Audio.Add(new AudioVoice(this, clip, volume, isOneShot: true));
    }

    protected internal override void OnEnable()
    {
        if (Autostart)
            Play();
    }

    internal override void Leave() => Engine.Audio.Remove(this, oneShots: true);
}
