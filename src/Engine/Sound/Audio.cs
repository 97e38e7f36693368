namespace SceneEngine;

/// <summary>
/// Everything that sounds now. It runs by frames, with or without a sound device: a clip is over when its time is. The mixer reads it
/// after each frame.
/// </summary>
public sealed class Audio
{
    private const float Silence = -80;

    private readonly List<AudioVoice> voices = [];
    private readonly Dictionary<string, float> parameters = new(StringComparer.Ordinal);

    public IReadOnlyList<AudioVoice> Voices => voices;

    /// <summary>A volume of the mixer in decibels, -80 (nothing to be heard) to 0; sources name the one they obey.</summary>
    public void SetParameter(string name, float decibels) => parameters[name] = decibels;

    public float GetParameter(string name) => parameters.GetValueOrDefault(name);

    internal float GetGain(string parameter)
    {
        float decibels = GetParameter(parameter);
        return decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
    }

    internal void Add(AudioVoice voice) => voices.Add(voice);

    internal void Remove(AudioSource source, bool oneShots)
    {
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            if (voices[i].Source == source && (oneShots || !voices[i].IsOneShot))
                voices.RemoveAt(i);
        }
    }

    internal AudioVoice? Find(AudioSource source)
    {
        foreach (var voice in voices)
        {
            if (voice.Source == source && !voice.IsOneShot)
                return voice;
        }

        return null;
    }

    internal void Advance(float seconds)
    {
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            if (!voices[i].Advance(seconds))
                voices.RemoveAt(i);
        }
    }
}
