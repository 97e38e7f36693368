using System.Globalization;

namespace OrvikClient.Platform;

/// <summary>What an object sounds like: one of its clips at a time, see <see cref="SoundManager.PlayRandomPresetSound(SoundPreset?)"/>.</summary>
public sealed class SoundPreset : Component
{
    public SoundManager.SoundSource SoundSource { get; set; }

    public AudioClip[] AudioClips { get; set; } = [];

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{string.Join(',', AudioClips.Select(x => x.Name))} Volume:{Volume} Pitch:{Pitch}");
}
