using OrvikClient.Fx;
using OrvikClient.Platform;

namespace OrvikClient.Battle;

/// <summary>What a battle sounds like. Where much happens at once, each sound is heard once, and one creature cries at a time.</summary>
public sealed class BattleSounds
{
    private const float Pause = 0.08f;
    private const float CryPause = 0.3f;
    private const string Cry = "cry";

    /// <summary>They come often; what has a melody keeps its key.</summary>
    private static readonly HashSet<string> Struck = ["Strike", "StrikeHeavy", "Bolt", "Puff"];

    private readonly Dictionary<string, float> lastTimes = new(StringComparer.Ordinal);

    /// <summary>For what flies up from a creature as a text.</summary>
    public void Play(PresetType kind)
    {
        string? sound = kind switch
        {
            PresetType.DamageDefault or PresetType.DamageResist => "Strike",
            PresetType.DamageCritical => "StrikeHeavy",
            PresetType.DamageBlocked => "Shield",
            PresetType.Heal => "Heal",
            PresetType.GoodEffect => "Boost",
            PresetType.BadEffect => "Poison",
            _ => null,
        };
        if (sound != null)
            Play(sound);
    }

    public void Play(string sound)
    {
        if (!IsDue(sound, Pause) || SoundManager.S is not { } player)
            return;
        var clip = Engine.Current.Resources.Load<AudioClip>($"Sounds/{sound}");
        if (Struck.Contains(sound))
            player.PlayStruck(SoundManager.SoundSource.Scene, clip);
        else
            player.PlaySoundFX(SoundManager.SoundSource.Scene, clip);
    }

    /// <param name="creature">Whose voice.</param>
    /// <param name="cry">Hurt or Faint.</param>
    public void PlayCry(BattleCreature creature, string cry)
    {
        if (IsDue(Cry, CryPause))
        {
            SoundManager.S?.PlaySoundFX(
                SoundManager.SoundSource.Scene,
                Engine.Current.Resources.Load<AudioClip>($"Sounds/{Path.GetFileName(creature.Params.View.creaturePrefabPath)}{cry}"));
        }
    }

    private bool IsDue(string sound, float pause)
    {
        float now = Engine.Current.Frame.Time;
        if (now - lastTimes.GetValueOrDefault(sound, float.NegativeInfinity) < pause)
            return false;
        lastTimes[sound] = now;
        return true;
    }
}
