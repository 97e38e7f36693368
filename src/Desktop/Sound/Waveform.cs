using System.Numerics;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Sound;

/// <summary>A decoded sound.</summary>
/// <param name="Samples">For each moment one value a channel.</param>
/// <param name="Rate">Moments a second.</param>
internal sealed record Waveform(short[] Samples, int Channels, int Rate)
{
    /// <summary>Moments altogether.</summary>
    public int Length { get; } = Samples.Length / Channels;

    /// <summary>Decodes a clip; may run on any thread.</summary>
    public static unsafe Waveform Decode(AudioClip clip)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", clip.File);
        try
        {
            if (wave.Data == null || wave.SampleSize != 16 || wave.Channels is not (1 or 2))
                throw new InvalidDataException($"{clip.Name}: the sound cannot be decoded");
            return new Waveform(new ReadOnlySpan<short>(wave.Data, (int)(wave.SampleCount * wave.Channels)).ToArray(), (int)wave.Channels, (int)wave.SampleRate);
        }
        finally
        {
            Raylib.UnloadWave(wave);
        }
    }

    /// <summary>Left and right at a place in a sound that may be repeated.</summary>
    public Vector2 At(int moment, bool loops)
    {
        if (loops)
            moment += moment < 0 ? Length : moment >= Length ? -Length : 0;
        if ((uint)moment >= (uint)Length)
            return default;
        const float Full = 1 / 32768f;
        return Channels == 1 ? new Vector2(Samples[moment] * Full) : new Vector2(Samples[moment * 2], Samples[moment * 2 + 1]) * Full;
    }
}
