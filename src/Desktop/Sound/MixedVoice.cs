using System.Numerics;
using SceneEngine;

namespace Desktop.Sound;

/// <summary>One of the game's voices on its way to the loudspeakers.</summary>
internal sealed class MixedVoice(Waveform sound)
{
    /// <summary>Nearly silent: what fades out has ended there.</summary>
    private const float Silence = 0.0005f;

    private double place;
    private double pace = sound.Rate / (double)Mixer.Rate;
    private bool loops;
    private bool isFresh = true;
    private bool isFading;
    private Vector2 gain;
    private Vector2 wantedGain;
    private Filter lowPass;
    private Filter highPass;

    public bool IsOver { get; private set; }

    /// <summary>Takes over how the game wants it to sound now.</summary>
    public void Follow(AudioVoice voice)
    {
        pace = Math.Clamp(voice.Pitch, 0.01f, 16) * sound.Rate / Mixer.Rate;
        loops = voice.Loop;

        // As loud in the middle as at the sides.
        var (left, right) = MathF.SinCos((1 - voice.Pan) * MathF.PI / 4);
        wantedGain = new Vector2(left, right) * (voice.Volume * MathF.Sqrt(2));
        lowPass.Set(voice.Source.LowPass);
        highPass.Set(voice.Source.HighPass);
        if (isFresh)
            gain = wantedGain;
        isFresh = false;
    }

    /// <summary>Falls silent within a moment, without a click.</summary>
    public void FadeOut() => (isFading, wantedGain) = (true, default);

    /// <summary>It is no longer repeated and ends by itself.</summary>
    public void LetEnd() => loops = false;

    /// <summary>Adds its next moments. The volume glides to the wanted one.</summary>
    public void AddTo(Span<Vector2> output)
    {
        var glide = (wantedGain - gain) / output.Length;
        foreach (ref var sum in output)
        {
            if (!loops && place >= sound.Length)
            {
                IsOver = true;
                return;
            }

            gain += glide;
            sum += gain * highPass.High(lowPass.Low(Read()));
            place += pace;
            if (loops && place >= sound.Length)
                place -= sound.Length;
        }

        IsOver = isFading && gain.X < Silence && gain.Y < Silence;
    }

    /// <summary>Between two moments of the sound: the curve through the four around it.</summary>
    private Vector2 Read()
    {
        int moment = (int)place;
        float t = (float)(place - moment);
        var b = sound.At(moment, loops);
        if (t == 0)
            return b;
        Vector2 a = sound.At(moment - 1, loops), c = sound.At(moment + 1, loops), d = sound.At(moment + 2, loops);
        var slope = (c - a) * 0.5f;
        Vector2 bend = a - 2.5f * b + 2 * c - 0.5f * d, twist = (d - a) * 0.5f + (b - c) * 1.5f;
        return ((twist * t + bend) * t + slope) * t + b;
    }
}
