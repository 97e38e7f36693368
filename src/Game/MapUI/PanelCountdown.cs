using OrvikClient.Platform;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>The time until a thing of the map can be used again.</summary>
public sealed class PanelCountdown : Component
{
    private readonly Text lbTimer;
    private long endUTC;

    /// <summary>The time is over.</summary>
    public event Action? OnFinished;

    /// <summary>By the rules' clock, which goes on while the game is hidden.</summary>
    private float SecondsLeft => (float)GameplayTime.SecondsUntil(endUTC);

    /// <summary>Hides when the time is over already.</summary>
    public void ShowUntil(long utcTicks)
    {
        endUTC = utcTicks;
        Owner.SetActive(SecondsLeft > 0);
        ShowTime();
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnUpdate()
    {
        ShowTime();
        if (SecondsLeft > 0)
            return;
        Hide();
        OnFinished?.Invoke();
    }

    private void ShowTime() => lbTimer.Value = FormatUtils.FormatTimerDynamicShort(SecondsLeft);
}
