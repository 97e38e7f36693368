namespace SceneEngine;

/// <summary>One sounding clip. The mixer begins it when it appears in <see cref="Audio.Voices"/> and follows its source's settings.</summary>
public sealed class AudioVoice
{
    internal AudioVoice(AudioSource source, AudioClip clip, float volume, bool isOneShot)
    {
        (Source, Clip, OwnVolume, IsOneShot) = (source, clip, volume, isOneShot);
        Pitch = source.Pitch;
    }

    public AudioSource Source { get; }

    public AudioClip Clip { get; }

    /// <summary>Played over whatever the source plays, once.</summary>
    public bool IsOneShot { get; }

    /// <summary>How loud it is now, all settings together; 1 is the clip as it was made.</summary>
    public float Volume => OwnVolume * Source.Volume * Source.Nearness * Engine.Current.Audio.GetGain(Source.VolumeParameter);

    /// <summary>Where it sounds: -1 left, 1 right.</summary>
    public float Pan => Source.Side;

    /// <summary>2 is twice as fast and an octave higher.</summary>
    public float Pitch { get; private set; }

    public bool Loop => !IsOneShot && Source.Loop;

    /// <summary>Seconds into the clip, by the engine's reckoning; the device may be a moment off.</summary>
    public float Time { get; private set; }

    private float OwnVolume { get; }

    /// <summary>False when it is over.</summary>
    internal bool Advance(float seconds)
    {
        if (!IsOneShot)
            Pitch = Source.Pitch;
        Time += seconds * Pitch;
        if (Time < Clip.Length)
            return true;
        Time = Loop && Clip.Length > 0 ? Time % Clip.Length : Clip.Length;
        return Loop;
    }
}
