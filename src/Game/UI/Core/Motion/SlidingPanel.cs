namespace OrvikClient.UI.Core;

/// <summary>
/// A panel at an edge of the screen that slides in when it is shown and out when it is not. While a screen loads it waits outside for
/// <see cref="PlayIntro"/>.
/// </summary>
public sealed class SlidingPanel : Component
{
    /// <summary>From its place to where it waits, in units of the canvas.</summary>
    private readonly Vector2 wayOut;

    private readonly float seconds = 0.35f;

    [NotCopied]
    private Vector2? rest;

    private bool isShown;
    private bool isWaiting;

    /// <summary>0 outside, 1 at its place.</summary>
    private float way;

    /// <summary>Wanted on the screen. Hidden, the object sleeps as soon as it is out of sight.</summary>
    public bool IsShown
    {
        get => isShown;
        set
        {
            if (!SetPropertyUtility.SetStruct(ref isShown, value))
                return;
            Owner.SetActive(value || way > 0);
            Move();
        }
    }

    private float Goal => isShown && !isWaiting ? 1 : 0;

    public bool IsPlaying => Tween.IsRunning(this);

    /// <summary>Comes in after <see cref="ResetToIntroStart"/>.</summary>
    public void PlayIntro()
    {
        isWaiting = false;
        Move();
    }

    /// <summary>Is outside at once and stays there until <see cref="PlayIntro"/>.</summary>
    public void ResetToIntroStart()
    {
        isWaiting = true;
        Tween.Kill(this);
        Place(0);
    }

    /// <summary>Goes where it belongs, whatever it was doing.</summary>
    public void ResetToDefault() => PlayIntro();

    protected override void OnCreate() => Place(way);

    /// <summary>Nobody sees the rest of the way, and next time it would be an old one.</summary>
    protected override void OnDisable()
    {
        Tween.Kill(this);
        Place(Goal);
    }

    private void Move()
    {
        Tween.Kill(this);
        float from = way, to = Goal;
        if (from == to)
            Place(to);
        else
            Tween.Run(this, seconds, t => Place(from + (to - from) * t)).Eased(to > from ? Ease.OutCubic : Ease.InCubic).Unscaled();
    }

    private void Place(float value)
    {
        way = value;
        Rect.AnchoredPosition = (rest ??= Rect.AnchoredPosition) + wayOut * (1 - value);
        if (!isShown && value <= 0)
            Owner.SetActive(false);
    }
}
