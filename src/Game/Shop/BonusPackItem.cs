using OrvikClient.Data;
using OrvikClient.Platform;
using RuvAzor.Data.Shop;

namespace OrvikClient.Shop;

/// <summary>A pack as an icon, with the time that it has left.</summary>
public sealed class BonusPackItem : Component
{
    private readonly Image icon;
    private readonly Text lbTimer;

    [NotCopied]
    private BonusPackData? data;

    public void Show(BonusPackData pack)
    {
        data = pack;
        icon.Src = GlobalSettings.S.ShopPacks[pack]?.indicatorIcon;
        double? left = BonusPacksConroller.GetSecondsLeft(pack);
        lbTimer.Owner.SetActive(left != null);
        if (left is { } seconds)
            lbTimer.Value = FormatUtils.FormatTimerOneUnit((float)Math.Max(0, seconds));
    }

    public void OnClick()
    {
        if (data == null || BonusPacksConroller.GetSecondsLeft(data) <= 0)
            return;
        AnalyticsController.TrackEvent(MetricaKeys.offersHUDIconTap, new AnalyticsParam(MetricaKeys.storeId, data.DataId));
        StarterPackWindow.ShowStarterPackWindow(data);
    }
}
