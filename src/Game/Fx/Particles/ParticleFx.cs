using System.Collections;
using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>
/// An effect: its particle systems, models and sound below this object are played together, once or as long as its owner likes.
/// It comes from a template (see the static members) or from a pool.
/// </summary>
public sealed partial class ParticleFx : Component, IPoolObject
{
    private const float NoTime = -1;
    private const float FadeSeconds = 2;

    private readonly AudioClip? soundFX;
    private readonly float soundDelayTime;

    [NotCopied]
    private IReadOnlyList<ParticleSystem>? pfx;

    [NotCopied]
    private IReadOnlyList<ClipPlayer> animators = [];

    [NotCopied]
    private TimeProvider? timeline;

    [NotCopied]
    private float limitLifetimeTimer = NoTime;

    [NotCopied]
    private float soundDelayTimer = NoTime;

    /// <summary>It has finished. Raised once a play.</summary>
    [field: NotCopied]
    public event Action<ParticleFx>? OnComplete;

    public IReadOnlyList<ParticleSystem> Particles => pfx ?? Owner.GetComponentsInChildren<ParticleSystem>();

    /// <summary>The child that callers aim the effect by.</summary>
    public Node? Target => Node.Children.FirstOrDefault(x => x.Owner.Name == nameof(Target));

    /// <summary>Goes back to its pool when it has finished.</summary>
    [NotCopied]
    public bool NeedReturnToPool { get; set; }

    /// <summary>Without particles it ends only by a limit or by <see cref="StartFadeFx"/>.</summary>
    public bool IsAlive => Particles.Count == 0 || Particles.Any(x => x.Owner.ActiveSelf && (x.Count > 0 || x.IsEmitting));

    /// <summary>Begins anew.</summary>
    /// <param name="limitLifetime">Seconds after which it fades; none at 0 and below.</param>
    /// <param name="updater">The time it runs by; the engine's without one.</param>
    public void Play(bool returnToPool = false, float limitLifetime = NoTime, Action<ParticleFx>? onComplete = null,
        TimeProvider? updater = null)
    {
        Init();
        OnBeforeUnlock();
        SetTimeline(updater);
        limitLifetimeTimer = limitLifetime > 0 ? limitLifetime : NoTime;
        soundDelayTimer = soundFX != null && soundDelayTime >= 0 ? soundDelayTime : NoTime;
        NeedReturnToPool = returnToPool;
        Owner.SetActive(true);
        foreach (var system in Particles.Where(x => x.Owner.ActiveSelf))
            system.Play();
        foreach (var animator in animators.Where(x => x.DefaultClip != null))
            animator.Play(animator.DefaultClip!);
        OnComplete = onComplete;
    }

    /// <summary>No more particles are born; those there are get two seconds.</summary>
    public void StartFadeFx()
    {
        foreach (var system in Particles)
            system.StopEmitting();
        StartRoutine(Fade());

        IEnumerator Fade()
        {
            yield return Wait.Seconds(FadeSeconds);
            DisableFx();
        }
    }

    /// <summary>Finishes at once.</summary>
    public void DisableFx()
    {
        Complete();
        if (Owner.GetComponent<PoolObject>() is { } pooled)
            pooled.Pool.UnlockObj(pooled);
        else
            OnBeforeUnlock();
    }

    public void OnBeforeLock() => SetTimeline(null);

    public void OnBeforeUnlock()
    {
        SetTimeline(null);
        (limitLifetimeTimer, soundDelayTimer, NeedReturnToPool, OnComplete) = (NoTime, NoTime, false, null);
        foreach (var system in Particles)
            system.Clear();
        foreach (var animator in animators)
            animator.Stop();
        Owner.SetActive(false);
    }

    protected override void OnCreate() => Init();

    protected override void OnUpdate()
    {
        float seconds = timeline?.DeltaTime ?? Frame.Delta;
        if (HasPassed(ref limitLifetimeTimer, seconds))
            StartFadeFx();
        if (HasPassed(ref soundDelayTimer, seconds))
            Owner.GetOrAddComponent<AudioSource>().PlayOneShot(soundFX!);
        if (IsAlive)
            return;
        Complete();
        if (!NeedReturnToPool)
            return;
        NeedReturnToPool = false;
        if (Owner.GetComponent<PoolObject>() is { } pooled)
            pooled.Pool.UnlockObj(pooled);
    }

    private static bool HasPassed(ref float timer, float seconds)
    {
        if (timer < 0)
            return false;
        timer -= seconds;
        if (timer > 0)
            return false;
        timer = NoTime;
        return true;
    }

    private void Init()
    {
        if (pfx != null)
            return;
        pfx = Owner.GetComponentsInChildren<ParticleSystem>(includeInactive: true);
        animators = Owner.GetComponentsInChildren<ClipPlayer>();
        foreach (var system in pfx)
        {
            if (EmissionScale != 1 && system.MaxCount > FewParticles)
                system.MaxCount = Math.Max(FewParticles, (int)MathF.Ceiling(EmissionScale * system.MaxCount));
        }
    }

    /// <summary>A paused clock holds everything that runs by it.</summary>
    private void SetTimeline(TimeProvider? value)
    {
        timeline = value;
        foreach (var system in Particles)
            system.Clock = value;
        foreach (var animator in animators)
            animator.Clock = value;
    }

    private void Complete()
    {
        var callback = OnComplete;
        OnComplete = null;
        callback?.Invoke(this);
    }
}
