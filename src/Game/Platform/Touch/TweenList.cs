namespace OrvikClient.Platform;

/// <summary>
/// Tweens that are one movement: they are eased, stopped and waited for together. The engine starts a tween when it is made, so they run already;
/// <see cref="Play"/> says that all of them are there.
/// </summary>
public sealed class TweenList : IWait
{
    private readonly List<Tween> tweens = new(8);
    private Action? onComplete;
    private bool wasStarted;

    public TweenList(params IEnumerable<Tween?>? tweens) => And(tweens);

    public bool IsEmpty => tweens.Count == 0;

    public bool IsPlaying
    {
        get
        {
            UpdateState();
            return wasStarted && tweens.Count > 0;
        }
    }

    public bool IsFinished
    {
        get
        {
            UpdateState();
            return wasStarted && tweens.Count == 0;
        }
    }

    bool IWait.KeepWaiting => !IsFinished;

    public TweenList And(params IEnumerable<Tween?>? others)
    {
        tweens.AddRange((others ?? []).OfType<Tween>());
        return this;
    }

    public TweenList And(TweenList? other) => And(other?.tweens);

    public TweenList SetEase(Ease ease)
    {
        tweens.ForEach(x => x.Eased(ease));
        return this;
    }

    /// <summary>They take the seconds they were made with for a speed.</summary>
    public TweenList SetSpeedBased()
    {
        tweens.ForEach(x => x.SpeedBased());
        return this;
    }

    /// <summary>Seconds until the last one ends, counted from its beginning.</summary>
    public float CalcTotalLength() => tweens.Select(x => x.Length).DefaultIfEmpty().Max();

    /// <summary>Called once when the last one has ended; several are called in their order.</summary>
    public TweenList OnComplete(Action? action)
    {
        onComplete += action;
        return this;
    }

    public TweenList Play()
    {
        wasStarted = true;
        foreach (var tween in tweens.ToArray())
            tween.Then(() => CheckComplete(tween));
        UpdateState();
        return this;
    }

    /// <summary>Brings all to their end at once.</summary>
    public void Stop()
    {
        foreach (var tween in tweens.ToArray())
            tween.Complete();
        tweens.Clear();
        CheckComplete(null);
    }

    public override string ToString() => $"[wasStarted={wasStarted} remainCount={tweens.Count}]";

    private void CheckComplete(Tween? ended)
    {
        if (ended != null)
            tweens.Remove(ended);
        if (!wasStarted || tweens.Count > 0)
            return;
        var action = onComplete;
        onComplete = null;
        action?.Invoke();
    }

    private void UpdateState()
    {
        if (!wasStarted)
            return;
        tweens.RemoveAll(x => !x.IsActive);
        CheckComplete(null);
    }
}
