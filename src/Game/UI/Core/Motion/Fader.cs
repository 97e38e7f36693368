using OrvikClient.Helpers;

namespace OrvikClient.UI.Core;

/// <summary>Fades an element with everything in it in and out, whatever the game's time scale.</summary>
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

    /// <param name="onCompleted">Called once when it is fully there, at once when it is already.</param>
    /// <param name="overrideFadeTime">Seconds of a whole fade instead of <see cref="FadeTime"/>; 0 shows it at once.</param>
    public void FadeIn(Action? onCompleted = null, float? overrideFadeTime = null) => Fade(1, onCompleted, overrideFadeTime ?? FadeTime);

    public void FadeOut(Action? onCompleted = null, float? overrideFadeTime = null) => Fade(0, onCompleted, overrideFadeTime ?? FadeTime);

    protected override void OnCreate()
    {
        Plane ??= GetComponent<Control>();
        Apply();
    }

    protected override void OnUpdate()
    {
        animator.TimePass(Frame.UnscaledDelta);
        if (!animator.IsFadingOrJustFinished())
            return;
        Apply();
        if (animator.JustFinished())
            Complete();
    }

    private void Jump(float value)
    {
        animator.Set(value);
        Apply();
        Complete();
    }

    private void Fade(float value, Action? completed, float time)
    {
        // Whoever waited for the fade that ends here must not wait for ever.
        Complete();
        onCompleted = completed;
        Plane?.Owner.SetActive(true);
        if (time <= 0)
            Jump(value);
        else if (!animator.Set(value, 1 / time))
            Jump(value);
    }

    private void Apply()
    {
        if (Plane is not { } plane)
            return;
        plane.Alpha = animator.Get();
        plane.Owner.SetActive(animator.Get() > 0 || animator.IsFading());
    }

    private void Complete()
    {
        var completed = onCompleted;
        onCompleted = null;
        completed?.Invoke();
    }
}
