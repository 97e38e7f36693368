using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;

namespace OrvikClient.Gifts;

/// <summary>Three gifts wait, or the time until there are new ones runs.</summary>
public sealed class AdsGiftController : MapIcon
{
    private readonly Node icon;
    private readonly Text lbTimer;
    private readonly BadgeView badge;

    public override Node? Waiting => lbTimer.Owner.ActiveSelf ? null : icon;

    public override void UpdateView()
    {
        var gift = ClientProfile.S.Items.AdsGift;
        IsShown = GameManager.CanShowAdsGift(gift);
        if (!IsShown)
            return;
        var left = Client.S.Profile.GetAdsGiftTimeLeft();
        lbTimer.Owner.SetActive(left > TimeSpan.Zero);
        lbTimer.Value = FormatUtils.FormatTimerOneUnit((float)left.TotalSeconds);
        badge.UpdateView(gift!.Slots.Count(x => !x.IsRewarded));
    }

    public void OnAdsGiftIconClick() => WindowManager.S.PushWindowOnce<AdsGiftWindow>();
}
