using System.Collections;
using OrvikClient.Helpers;

namespace OrvikClient.UI.Controls;

/// <summary>The base of animations in code.</summary>
public abstract class UIAnimation : Component
{
    private readonly bool autostart = true;

    /// <summary>Stays true after the last step until <see cref="Stop"/> or the animation itself ends it.</summary>
    [NotCopied]
    public bool IsAnimating { get; protected set; }

    /// <summary>From the beginning, also when it is running.</summary>
    public void Play()
    {
        if (IsAnimating)
            Stop();
        IsAnimating = true;
        this.StartThrowingCoroutine(DoAnimationAsync(), _ => Stop(), null);
    }

    public void Stop()
    {
        DoStop();
        StopAllRoutines();
        IsAnimating = false;
    }

    /// <summary>Plays it; a routine that yields the result goes on when it has ended.</summary>
    public IWait PlayAndWait()
    {
        Play();
        return Wait.While(() => IsAnimating);
    }

    protected override void OnEnable()
    {
        if (autostart)
            Play();
    }

    protected abstract IEnumerator DoAnimationAsync();

    /// <summary>Puts everything where it belongs while nothing plays.</summary>
    protected abstract void DoStop();
}
