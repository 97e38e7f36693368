using LibCore.Running;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Music that goes on by itself, effects on top of it, and how loud the player wants both.</summary>
public sealed class SoundManager : Singleton<SoundManager>
{
    private const string SfxKey = "_soundFXVolume";
    private const string MusicKey = "_musicVolume";
    private const string VibrationKey = "_vibrationEnabled";
    private const float Silence = -80;

    /// <summary>How loud the music stays behind something greater, and how long it takes to step back.</summary>
    private const float SteppedBack = 0.85f;
    private const float StepSeconds = 0.3f;

    private static readonly LogCat Log = new("Sound");

    private readonly AudioSource soundPlayerScene;
    private readonly AudioSource soundPlayerCreature;
    private readonly AudioSource soundPlayerUI;
    private readonly FadeAudioSource musicPlayer;
    private readonly MusicPlayList menuPlayList;
    private readonly MusicPlayList catchingPlayList;
    private readonly MusicPlayList battlePlayList;

    /// <summary>For what sounds a little different each time. What is played must not depend on who listens.</summary>
    [NotCopied]
    private readonly Random luck = MainThread.Current.Luck.NewRandom();

    /// <summary>Still to be played, the next one last.</summary>
    private List<MusicPlayList.PlayListEntry> musicQueue = [];

    private MusicPlayList.PlayListEntry? lastTrack;

    private Music currentMusic;
    private float? nextClipPlayTimer;

    /// <summary>How often other music was wanted, or none.</summary>
    private int musicChoices;

    private float musicPresence = 1;

    public enum Music
    {
        None = 0,
        Menu = 1,
        Catching = 2,
        Battle = 3,
    }

    public enum SoundSource
    {
        Scene = 0,
        Creature = 1,
        UI = 2,
    }

    /// <summary>0 to 1.</summary>
    public float SoundVolumeSFX
    {
        get => Engine.Preferences.GetFloat(SfxKey, 1);
        set
        {
            Engine.Preferences.Set(SfxKey, value);
            ApplyVolumeSettings();
        }
    }

    /// <summary>0 to 1. Music that was off begins anew.</summary>
    public float MusicVolume
    {
        get => Engine.Preferences.GetFloat(MusicKey, 1);
        set
        {
            bool wasOff = MusicVolume == 0;
            Engine.Preferences.Set(MusicKey, value);
            ApplyVolumeSettings();
            if (wasOff != (value == 0))
                PlayNextTrack();
        }
    }

    public bool VibrationMode
    {
        get => Engine.Preferences.GetInt(VibrationKey) == 1;
        set => Engine.Preferences.Set(VibrationKey, value ? 1 : 0);
    }

    public void PlayMusic(Music music)
    {
        if (music == currentMusic)
            return;
        currentMusic = music;
        musicQueue.Clear();
        PlayNextTrack();
    }

    public void PlayNextTrack()
    {
        musicQueue.RemoveAll(static x => !IsInSeason(x));
        if (musicQueue.Count == 0)
            musicQueue = ChooseTracks();
        if (musicQueue.Count == 0 || MusicVolume == 0)
        {
            StopMusic();
            return;
        }

        lastTrack = musicQueue[^1];
        string path = $"Music/{lastTrack.audioClip}";
        musicQueue.RemoveAt(musicQueue.Count - 1);
        PlayAsync(path).RunInParrallel(configureAwait: true);
    }

    public void StopMusic()
    {
        musicChoices++;
        musicPlayer.FadeOut();
        musicQueue.Clear();
        nextClipPlayTimer = null;
    }

    /// <summary>Lets the music step back behind something greater, or come forward again.</summary>
    public void StepMusicBack(bool isBehind)
    {
        float from = musicPresence, to = isBehind ? SteppedBack : 1;
        Tween.Kill(this);
        Tween.Run(this, StepSeconds, x =>
        {
            musicPresence = float.Lerp(from, to, x);
            ApplyVolumeSettings();
        }).Unscaled();
    }

    public void PlaySoundFX(SoundSource source, AudioClip? clip, float volume = 1, float pitch = 1)
    {
        // Of equal sounds that begin in one frame the first is heard: together they are only louder.
        if (clip == null || Engine.Audio.Voices.Any(x => x.IsOneShot && x.Clip == clip && x.Time == 0))
            return;
        var player = source switch
        {
            SoundSource.Scene => soundPlayerScene,
            SoundSource.Creature => soundPlayerCreature,
            _ => soundPlayerUI,
        };
        player.Pitch = pitch;
        player.PlayOneShot(clip, volume);
    }

    /// <summary>Strikes, hits and steps come in numbers, and no two are alike.</summary>
    public void PlayStruck(SoundSource source, AudioClip? clip) =>
        PlaySoundFX(source, clip, float.Lerp(0.8f, 1, luck.NextSingle()), float.Lerp(0.93f, 1.07f, luck.NextSingle()));

    public void PlayRandomPresetSound(SoundSource source, AudioClip[] clips, float volume = 1, float pitch = 1) =>
        PlaySoundFX(source, clips.RandomItem(Engine.Luck), volume, pitch);

    public void PlayRandomPresetSound(SoundPreset? preset)
    {
        if (preset != null)
            PlayRandomPresetSound(preset.SoundSource, preset.AudioClips, preset.Volume, preset.Pitch);
    }

    public void Vibrate()
    {
        // A desktop computer stands still.
    }

    protected override void OnStart()
    {
        musicPlayer.OnClipDeleted += Forget;
        ApplyVolumeSettings();
        PlayNextTrack();
    }

    protected override void OnUpdate()
    {
        if (nextClipPlayTimer == null)
            return;
        nextClipPlayTimer -= Frame.UnscaledDelta;
        if (nextClipPlayTimer > 0)
            return;
        nextClipPlayTimer = null;
        PlayNextTrack();
    }

    /// <summary>A track is too large to be read between two frames.</summary>
    private async Task PlayAsync(string path)
    {
        int choice = ++musicChoices;
        if (await Engine.Resources.LoadAsync<AudioClip>(path) is not { } clip)
        {
            Log.LogError($"Cannot load music={path}");
            return;
        }

        // Meanwhile there may be other music, or none.
        if (choice != musicChoices || !this.IsAlive())
        {
            Forget(clip);
            return;
        }

        musicPlayer.Fade(clip, 1, loop: false);
        nextClipPlayTimer = clip.Length - 1 / musicPlayer.FadeSpeed;
    }

    private static void Forget(AudioClip clip) => Engine.Resources.Unload<AudioClip>(clip.Name);

    private List<MusicPlayList.PlayListEntry> ChooseTracks()
    {
        var list = currentMusic switch
        {
            Music.Menu => menuPlayList,
            Music.Catching => catchingPlayList,
            Music.Battle => battlePlayList,
            _ => null,
        };
        MusicPlayList.PlayListEntry[] tracks = [.. (list?.Entries ?? []).Where(IsInSeason)];
        Engine.Luck.Shuffle(tracks);

        // No piece follows itself where there is another one.
        if (tracks.Length > 1 && tracks[^1] == lastTrack)
            (tracks[0], tracks[^1]) = (tracks[^1], tracks[0]);
        return [.. tracks];
    }

    /// <summary>It belongs to this hour and this world.</summary>
    private static bool IsInSeason(MusicPlayList.PlayListEntry track)
    {
        int hour = MainThread.Current.Time.GetLocalNow().Hour;
        bool isHour = track.from < track.to ? hour >= track.from && hour < track.to : track.from == track.to || hour >= track.from || hour < track.to;
        return isHour && (track.world == null || track.world == (ClientProfile.S?.CurrentWorld ?? default));
    }

    private void ApplyVolumeSettings()
    {
        Engine.Audio.SetParameter("SFX_Volume", float.Lerp(Silence, 0, Math.Clamp(SoundVolumeSFX, 0, 1)));
        Engine.Audio.SetParameter("Music_Volume", float.Lerp(Silence, 0, Math.Clamp(MusicVolume, 0, 1) * musicPresence));
    }
}
