using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>
/// Changes something over time. Make one with <see cref="Run"/> or a ready one of <see cref="TweenExtensions"/>, then say how:
/// <c>node.MoveTo(place, 0.5f).Eased(Ease.OutCubic).Then(Close);</c>
/// It belongs to a target, ends with it, and can be asked for and killed through it. It can be awaited.
/// </summary>
public sealed class Tween : IWait
{
    private readonly Action<float> step;
    private Func<float> way = () => 1;
    private bool isSpeedBased;
    private float duration;
    private float delay;
    private float time;
    private int loops = 1;
    private int finishedLoops;
    private Ease ease = Ease.Linear;
    private bool isUnscaled;
    private IClock? clock;
    private bool hasBegun;
    private bool waitsForAnother;
    private Action? onBegin;
    private Action? onStep;
    private Action? onEnd;
    private Tween? next;
    private TaskCompletionSource? ended;

    internal Tween(object target, float duration, Action<float> step)
    {
        Target = target;
        this.duration = duration;
        this.step = step;
    }

    /// <summary>What it changes; a scene object stands for all its parts.</summary>
    public object Target { get; }

    /// <summary>It is still running or waiting for its turn.</summary>
    public bool IsActive { get; private set; } = true;

    /// <summary>Seconds from when it was made to its end, without those it waits for another; infinite for one that goes on for ever.</summary>
    public float Length => delay + (loops < 0 ? float.PositiveInfinity : duration * loops);

    bool IWait.KeepWaiting => IsActive;

    /// <summary>True when a tween of this target is running. A component counts as its object.</summary>
    public static bool IsRunning(object target) => Engine.Current.Tweens.IsRunning(Subject(target));

    /// <summary>Ends all tweens of a target where they are, without a last step and without <see cref="Then"/>.</summary>
    public static void Kill(object target) => Engine.Current.Tweens.Kill(Subject(target));

    /// <summary>Calls <paramref name="step"/> every frame with the eased share of the way, and once with its end.</summary>
    public static Tween Run(object target, float seconds, Action<float> step)
    {
        var tween = new Tween(Subject(target), seconds, step);
        Engine.Current.Tweens.Add(tween);
        return tween;
    }

    public Tween Eased(Ease value)
    {
        ease = value;
        return this;
    }

    /// <summary>
    /// Takes the seconds it was made with for a speed instead: units or degrees a second, from where the thing stands when its time comes.
    /// </summary>
    public Tween SpeedBased()
    {
        isSpeedBased = true;
        return this;
    }

    /// <summary>Begins so many seconds later.</summary>
    public Tween After(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Runs by real frames, whatever the time scale.</summary>
    public Tween Unscaled()
    {
        isUnscaled = true;
        return this;
    }

    /// <summary>Runs by a clock that can be paused.</summary>
    public Tween By(IClock value)
    {
        clock = value;
        return this;
    }

    /// <summary>Plays it so often from the beginning; -1 for ever.</summary>
    public Tween Repeated(int times = -1)
    {
        loops = times;
        return this;
    }

    public Tween OnBegin(Action action)
    {
        onBegin += action;
        return this;
    }

    public Tween OnStep(Action action)
    {
        onStep += action;
        return this;
    }

    /// <summary>Called once when it has run to its end.</summary>
    public Tween Then(Action action)
    {
        onEnd += action;
        return this;
    }

    /// <summary>Another tween that begins when this one has ended; it ends with this one when this is killed.</summary>
    public Tween Then(Tween follower)
    {
        follower.waitsForAnother = true;
        next = follower;
        return this;
    }

    /// <summary>Ends it where it is.</summary>
    public void Kill()
    {
        if (!IsActive)
            return;
        IsActive = false;
        next?.Kill();
        ended?.TrySetResult();
    }

    /// <summary>Jumps to the end, with the last step and all that follows from it.</summary>
    public void Complete()
    {
        if (!IsActive)
            return;
        Begin();
        step(Easing.Value(ease, 1));
        onStep?.Invoke();
        End();
    }

    public TaskAwaiter GetAwaiter() =>
        IsActive ? (ended ??= new TaskCompletionSource()).Task.GetAwaiter() : Task.CompletedTask.GetAwaiter();

    internal static object Subject(object target) => target is Component component ? component.Owner : target;

    /// <param name="value">Measures the way, once the tween has begun.</param>
    internal Tween Over(Func<float> value)
    {
        way = value;
        return this;
    }

    internal void Update(FrameTime frame)
    {
        if (Target is SceneEntity { IsDestroyed: true })
        {
            Kill();
            return;
        }

        if (waitsForAnother)
            return;
        time += clock?.DeltaTime ?? (isUnscaled ? frame.UnscaledDelta : frame.Delta);
        if (time < delay)
            return;
        Begin();
        float length = Math.Max(duration, 1e-6f), at = (time - delay) / length - finishedLoops;
        if (at < 1)
        {
            step(Easing.Value(ease, at));
            onStep?.Invoke();
            return;
        }

        int passed = (int)Math.Min(at, int.MaxValue);
        finishedLoops += loops < 0 ? passed : Math.Min(passed, loops - finishedLoops);
        bool isOver = loops >= 0 && finishedLoops >= loops;
        step(Easing.Value(ease, isOver ? 1 : at - passed));
        onStep?.Invoke();
        if (isOver && IsActive)
            End();
    }

    private void Begin()
    {
        if (hasBegun)
            return;
        hasBegun = true;
        onBegin?.Invoke();
        if (isSpeedBased)
            duration = way() / duration;
    }

    private void End()
    {
        IsActive = false;
        if (next != null)
            next.waitsForAnother = false;
        onEnd?.Invoke();
        ended?.TrySetResult();
    }
}
