using OrvikClient.Platform;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>The time until a thing of the map can be used again.</summary>
public sealed class PanelCountdown : Component
{
    private readonly Text lbTimer;
    private float secondsLeft;

    /// <summary>The time is over.</summary>
    public event Action? OnFinished;

    /// <summary>Hides when the time is over already.</summary>
    public void ShowUntil(long utcTicks)
    {
        secondsLeft = (float)TimeSpan.FromTicks(utcTicks - GameplayTime.UtcTicks).TotalSeconds;
        Owner.SetActive(secondsLeft > 0);
        lbTimer.Value = FormatUtils.FormatTimerDynamicShort(secondsLeft);
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnUpdate()
    {
        secondsLeft -= Frame.Delta;
        lbTimer.Value = FormatUtils.FormatTimerDynamicShort(secondsLeft);
        if (secondsLeft > 0)
            return;
        Hide();
        OnFinished?.Invoke();
    }
}
