using OrvikClient.Helpers;

namespace OrvikClient.UI.Core;

/// <summary>Fades an element with everything in it in and out, whatever the game's time scale. While it is gone the element sleeps.</summary>
public sealed class Fader : Component
{
    private readonly EnvelopeF animator = new(0);
    private Action? onCompleted;

    /// <summary>What fades; the object's own element unless another one is named.</summary>
    public Control? Plane { get; set; }

    /// <summary>Seconds of a whole fade.</summary>
    public float FadeTime { get; set; } = 0.5f;

    public bool IsVisible => animator.Get() > 0;

    public bool IsFading => animator.IsFading();

    public void Show() => Jump(1);

    public void Hide() => Jump(0);

    /// <param name="completed">Called once when it is fully there, at once when it is already, and when something else happens to it.</param>
    /// <param name="overrideFadeTime">Seconds of a whole fade instead of <see cref="FadeTime"/>; 0 shows it at once.</param>
    public void FadeIn(Action? completed = null, float? overrideFadeTime = null) => Fade(1, completed, overrideFadeTime ?? FadeTime);

    public void FadeOut(Action? completed = null, float? overrideFadeTime = null) => Fade(0, completed, overrideFadeTime ?? FadeTime);

    /// <summary>Ends when it is fully there.</summary>
    public Task ShowAsync(bool animated) => FadeAsync(1, animated);

    public Task HideAsync(bool animated) => FadeAsync(0, animated);

    protected override void OnCreate() => Apply();

    protected override void OnUpdate()
    {
        animator.TimePass(Frame.UnscaledDelta);
        if (!animator.IsFadingOrJustFinished())
            return;
        bool isOver = animator.JustFinished();
        Apply();
        if (isOver)
            Complete();
    }

    protected override void OnDisable() => Complete();

    private void Jump(float value)
    {
        animator.Set(value);
        Apply();
        Complete();
    }

    private Task FadeAsync(float value, bool animated)
    {
        var over = new TaskCompletionSource();
        Fade(value, over.SetResult, animated ? FadeTime : 0);
        return over.Task;
    }

    private void Fade(float value, Action? completed, float time)
    {
        // Whoever waited for the fade that ends here must not wait for ever.
        Complete();
        onCompleted = completed;
        if (time <= 0 || !animator.Set(value, 1 / time))
            Jump(value);
        else
            Apply();
    }

    private void Apply()
    {
        var plane = Plane ?? GetComponent<Control>()!;
        plane.Alpha = animator.Get();
        plane.Owner.SetActive(IsVisible || IsFading);
    }

    private void Complete()
    {
        var completed = onCompleted;
        onCompleted = null;
        completed?.Invoke();
    }
}
