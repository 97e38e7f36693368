using System.Numerics;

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

    /// <summary>So many units from the camera it is no longer heard, and nearer it is heard from its place; 0 sounds the same everywhere.</summary>
    public float Reach { get; set; }

    /// <summary>Takes away what is higher, in Hz; 0 for nothing.</summary>
    public float LowPass { get; set; }

    /// <summary>Takes away what is lower, in Hz; 0 for nothing.</summary>
    public float HighPass { get; set; }

    /// <summary>Its clip is sounding; clips played once don't count.</summary>
    public bool IsPlaying => Engine.Audio.Find(this) != null;

    /// <summary>Seconds into the clip.</summary>
    public float Time => Engine.Audio.Find(this)?.Time ?? 0;

    /// <summary>How much of the sound arrives over its distance.</summary>
    internal float Nearness => FromEar is { } way ? MathF.Pow(Math.Max(0, 1 - way.Length() / Reach), 2) : 1;

    /// <summary>-1 left of the camera, 1 right of it; never quite, as both ears hear everything.</summary>
    internal float Side => FromEar is { } way ? way.X / (way.Length() + 1) * 0.8f : 0;

    /// <summary>From the camera to here, as the camera sees it.</summary>
    private Vector3? FromEar => Reach > 0 && Engine.Stage.MainCamera is { } ear ? Vector3.Transform(Node.Position, ear.View) : null;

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
