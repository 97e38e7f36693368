using OrvikClient.Data;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Gatherings;

/// <summary>One event: how far the player is, and whether something waits for him.</summary>
public sealed class GatheringEventItem : Component
{
    private readonly SceneObject pInProgress;
    private readonly SceneObject pReady;
    private readonly Image icon;
    private readonly Text lbResCount;
    private readonly BadgeView badge;

    [NotCopied]
    private GatheringEventData? data;

    [NotCopied]
    private PlayerEventInfo? info;

    public event Action<PlayerEventInfo>? OnOpened;

    public bool IsReady => Owner.ActiveSelf && pReady.ActiveSelf;

    /// <param name="shown">The event.</param>
    /// <param name="current">The player's part in it.</param>
    /// <param name="seen">Events that the player knows.</param>
    /// <returns>Whether there is anything to see.</returns>
    public bool UpdateState(GatheringEventData shown, PlayerEventInfo current, IReadOnlySet<long> seen)
    {
        (data, info) = (shown, current);
        var progress = GatheringProgress.Of(data, info);
        Owner.SetActive(!progress.IsOver);
        if (progress.IsOver)
            return false;
        var looks = GlobalSettings.S.Events[data];
        pInProgress.SetActive(!progress.IsReady);
        pReady.SetActive(progress.IsReady);
        icon.Src = progress.IsReady ? looks?.readyIcon : looks?.inProgressIcon;
        lbResCount.Value = progress.Text;
        badge.UpdateView(data.IsNeedUIMarker && !seen.Contains(data.DataId));
        return true;
    }

    public void OnClick()
    {
        if (data == null || info == null)
            return;
        OnOpened?.Invoke(info);
        WindowManager.S.PushWindowOnce<GatheringRewardWindow>(new GatheringRewardWindow.WindowArgs { GatheringEventData = data, EventData = info });
    }
}
