using System.Collections;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using SceneEngine.Models;
using static OrvikClient.Data.CreatureViewParameters;

namespace OrvikClient.Figures;

/// <content>Which clip plays. One at a time is current; every call that plays something ends the idle.</content>
public sealed partial class CreatureView
{
    private const float BlendSeconds = 0.3f;

    /// <summary>Clips that have been asked for in vain; one word about each is enough.</summary>
    [NotCopied]
    private readonly HashSet<string> missing = [];

    [NotCopied]
    private ClipPlayer player;

    [NotCopied]
    private Routine? idle;

    [NotCopied]
    private float currentSpeed = 1;

    [NotCopied]
    private float animSpeedScale = 1;

    [NotCopied]
    private bool hasPlayed;

    /// <summary>The clip that plays by the creature's own choice; none when it has ended or nobody cares for it any more.</summary>
    [NotCopied]
    public ClipData? CurrentAnim { get; private set; }

    /// <summary>Whose routines the clips run in; they end with it.</summary>
    [NotCopied]
    public Component AnimStarter { get; set; }

    public bool IsAnyAnimationActive => player.IsPlaying;

    /// <summary>How fast everything moves, on top of each clip's own speed.</summary>
    public float AnimSpeedScale
    {
        get => animSpeedScale;
        set
        {
            animSpeedScale = value;
            ApplySpeed();
        }
    }

    /// <summary>A clip by weight: the first one is a little more likely than its weight says, the last one less.</summary>
    public static string? SelectWithWeight(AnimWeight[] entries)
    {
        if (entries.Length < 2)
            return entries.FirstOrDefault()?.animation;
        int drawn = Engine.Luck.Next(Math.Max(1, entries.Sum(static x => x.Weight)));
        foreach (var entry in entries)
        {
            drawn -= entry.Weight;
            if (drawn <= 0)
                return entry.animation;
        }

        return null;
    }

    /// <summary>One of a set's sounds.</summary>
    public static void PlaySound(string[] sounds)
    {
        if (sounds.RandomItem(Engine.Luck) is { } name)
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.Creature, Engine.Resources.Load<AudioClip>(name));
    }

    /// <summary>False when the model has no such clip.</summary>
    public bool PlayClip(string? clip, float speed = 1, bool crossfade = true)
    {
        StopIdle();
        return Play(clip, speed, crossfade);
    }

    /// <summary>Goes on until something else is played, or until the condition says no.</summary>
    public void PlayLooped(RandomIdleSet idleSet, Func<bool>? canContinueIdle = null)
    {
        StopIdle();
        if (string.IsNullOrEmpty(idleSet.idle))
        {
            DebugEx.DefaultLog.LogError($"{Owner.Name}: No idle animation found!");
            return;
        }

        idle = AnimStarter.StartThrowingCoroutine(PlayIdleSet(idleSet, canContinueIdle));
    }

    public void PlayLooped(RandomSet randomSet, float speed = 1)
    {
        StopIdle();
        if (SelectWithWeight(randomSet.random) is { } clip)
            Play(clip, speed, crossfade: true);
    }

    /// <summary>One of the clips; the callback comes at its end, or at once when there is none.</summary>
    public Routine? PlayOnce(AnimWeight[] entries, Action? onCompleted = null)
    {
        if (entries.Length > 0)
            StopIdle();
        if (SelectWithWeight(entries) is not { } clip || !Play(clip, 1, crossfade: true))
        {
            onCompleted?.Invoke();
            return null;
        }

        return AnimStarter.StartThrowingCoroutine(End(CurrentAnim!));

        IEnumerator End(ClipData playing)
        {
            yield return Wait.Seconds(playing.Length / currentSpeed);
            ResetCurrentAnimation(playing);
            onCompleted?.Invoke();
        }
    }

    public void StopIdle()
    {
        if (idle is not { IsDone: false })
            return;
        idle.Stop();
        idle = null;
        Forget();
    }

    /// <summary>A clip that ends by itself is no longer the current one.</summary>
    public void ResetCurrentAnimation(ClipData clip)
    {
        if (clip.Wrap != ClipWrap.Loop && CurrentAnim == clip)
            Forget();
    }

    private IEnumerator PlayIdleSet(RandomIdleSet set, Func<bool>? canContinue)
    {
        var pause = new Pause(Frame);
        Play(set.idle, 1, crossfade: true);
        while (set.random.Length > 0)
        {
            yield return pause.For(RandomExtensions.RandomFloat(set.idleTime.min, set.idleTime.max));
            if (MustEnd())
                yield break;
            if (SelectWithWeight(set.random) is { } extra && Play(extra, 1, crossfade: true))
                yield return pause.For(CurrentAnim!.Length / currentSpeed);
            if (MustEnd())
                yield break;
            Play(set.idle, 1, crossfade: true);
        }

        bool MustEnd()
        {
            if (canContinue == null || canContinue())
                return false;
            if (CurrentAnim != null)
                ResetCurrentAnimation(CurrentAnim);
            return true;
        }
    }

    private bool Play(string? name, float speed, bool crossfade)
    {
        if (string.IsNullOrEmpty(name) || player.Find(name) is not { } clip)
        {
            if (missing.Add(name ?? ""))
            {
                DebugEx.DefaultLog.LogError(string.IsNullOrEmpty(name)
                    ? $"{Owner.Name}: Animation is null!"
                    : $"{Owner.Name}: Animation '{name}' is not registered");
            }

            Forget();
            return false;
        }

        bool isSame = clip == CurrentAnim;
        (CurrentAnim, currentSpeed) = (clip, speed);
        if (!isSame || clip.Wrap != ClipWrap.Loop)
            player.Play(clip, crossfade && hasPlayed && !isSame ? BlendSeconds : 0);
        hasPlayed = true;
        ApplySpeed();
        return true;
    }

    private void ApplySpeed()
    {
        if (CurrentAnim != null)
            player.Speed = currentSpeed * animSpeedScale;
    }

    private void Forget() => (CurrentAnim, currentSpeed) = (null, 1);
}
