using System.Numerics;
using System.Runtime.CompilerServices;
using LibCore.Running;
using SceneEngine;

namespace Desktop.Sound;

/// <summary>
/// Adds up all voices of the game. The game's thread tells it once a frame what sounds; the sound device asks from its own thread for the next
/// moments. Sounds are decoded beside the game when they are first played.
/// </summary>
internal sealed class Mixer(Audio audio)
{
    /// <summary>Moments a second that the device gets.</summary>
    public const int Rate = 48000;

    /// <summary>Longer sounds are music: they are decoded anew each time instead of being kept.</summary>
    private const float LongSeconds = 20;

    private const float Loudest = 0.97f;

    /// <summary>How fast the mixture recovers from having been too loud, in each moment.</summary>
    private const float Recovery = 1 / (0.25f * Rate);

    /// <summary>How fast everything falls silent and comes back, in each moment.</summary>
    private const float Silencing = 1 / (0.05f * Rate);

    private readonly Lock guard = new();
    private readonly Dictionary<AudioVoice, Task<Waveform?>> known = [];
    private readonly Dictionary<AudioVoice, MixedVoice> voices = [];
    private readonly List<MixedVoice> leaving = [];
    private readonly List<AudioVoice> gone = [];
    private readonly ConditionalWeakTable<AudioClip, Task<Waveform?>> decoded = [];
    private float level = 1;
    private float volume = 1;

    /// <summary>Nothing is heard, though everything goes on.</summary>
    public bool IsSilent { get; set; }

    /// <summary>The last sound has faded out since then: there is nothing to mix.</summary>
    public bool HasFallenSilent => IsSilent && volume == 0;

    /// <summary>Follows the game: what is new begins, what is gone ends, the rest changes as it should.</summary>
    public void Update()
    {
        for (int i = 0; i < audio.Voices.Count; i++)
        {
            var voice = audio.Voices[i];
            if (!known.TryGetValue(voice, out var sound))
                known[voice] = sound = Load(voice.Clip);
            if (!sound.IsCompletedSuccessfully || sound.GetAwaiter().GetResult() is not { } waveform)
                continue;
            lock (guard)
            {
                if (!voices.TryGetValue(voice, out var mixed))
                    voices[voice] = mixed = new MixedVoice(waveform);
                mixed.Follow(voice);
            }
        }

        if (known.Count == audio.Voices.Count)
            return;
        gone.Clear();
        gone.AddRange(known.Keys.Except(audio.Voices));
        foreach (var voice in gone)
        {
            known.Remove(voice);
            lock (guard)
            {
                if (!voices.Remove(voice, out var mixed))
                    continue;

                // The device is a moment behind the game: what was not stopped sounds to its end.
                if (voice.Time >= voice.Clip.Length)
                    mixed.LetEnd();
                else
                    mixed.FadeOut();
                leaving.Add(mixed);
            }
        }
    }

    /// <summary>Fills in the next moments, left and right; called on the device's thread.</summary>
    public void Mix(Span<Vector2> output)
    {
        output.Clear();
        lock (guard)
        {
            foreach (var voice in voices.Values)
            {
                if (!voice.IsOver)
                    voice.AddTo(output);
            }

            for (int i = leaving.Count - 1; i >= 0; i--)
            {
                leaving[i].AddTo(output);
                if (leaving[i].IsOver)
                    leaving.RemoveAt(i);
            }
        }

        Limit(output);
    }

    /// <summary>Many voices together can be louder than a loudspeaker: then everything is turned down for a moment.</summary>
    private void Limit(Span<Vector2> output)
    {
        foreach (ref var moment in output)
        {
            float peak = Math.Max(MathF.Abs(moment.X), MathF.Abs(moment.Y));
            level = Math.Min(Math.Min(1, level + Recovery), peak > Loudest ? Loudest / peak : 1);
            volume = Math.Clamp(volume + (IsSilent ? -Silencing : Silencing), 0, 1);
            moment *= level * volume;
        }
    }

    private Task<Waveform?> Load(AudioClip clip) => clip.Length > LongSeconds ? DecodeAsync(clip) : decoded.GetValue(clip, DecodeAsync);

    private static async Task<Waveform?> DecodeAsync(AudioClip clip)
    {
        try
        {
            return await MainThread.Current.RunAside(() => Waveform.Decode(clip));
        }
        catch (InvalidDataException ex)
        {
            DebugEx.DefaultLog.LogError(ex.Message);
            return null;
        }
    }
}
