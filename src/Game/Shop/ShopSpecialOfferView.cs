using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>A pack that is offered for some time.</summary>
public sealed class ShopSpecialOfferView : ShopBannerView
{
    private readonly Control frame;
    private readonly RawImage texBanner;
    private readonly Image bannerIcon;
    private readonly SceneObject pTimer;
    private readonly Text lbTimer;
    private readonly Text lbName;
    private readonly SpecialOfferSalePanel salePanel;
    private readonly UIBuyButtonPlace btBuy;

    [NotCopied]
    private BonusPackData data;

    private bool isExpired;

    public override void UpdateItem(IListViewModel viewModel)
    {
        data = Cast<ShopSpecialOfferViewModel>(viewModel).Data;
        lbName.Value = data.GetTitle(GameManager.S.Language);
        if (GlobalSettings.S.ShopPacks[data] is { } looks)
        {
            lbName.Color = looks.titleColor;
            frame.Color = looks.frameColor;
            looks.ShowBanner(texBanner, bannerIcon);
            texBanner.Rect.AnchoredPosition = new Vector2(0, looks.bannerImageHeightOffset);
        }

        salePanel.SetSale(data.GetBonusAmount(GameManager.S.Language), data.GetBonusDescription(GameManager.S.Language));
        isExpired = false;
        OnSecondsTick();
    }

    public override void OnSecondsTick()
    {
        ShopPurchase.ShowPrice(btBuy, data);
        double? secondsLeft = BonusPacksConroller.GetSecondsLeft(data);
        pTimer.SetActive(secondsLeft != null);
        if (secondsLeft is not { } seconds)
            return;
        if (seconds > 0)
        {
            lbTimer.Value = FormatUtils.FormatTimerDynamicShort((float)seconds);
        }
        else if (!isExpired)
        {
            isExpired = true;
            Client.S.Profile.CheckAndUpdateShopItemsAsync().RunInParrallel(configureAwait: true);
        }
    }

    public override void OnPointerClick()
    {
        if (isExpired)
            return;
        AnalyticsController.TrackEvent(MetricaKeys.offersShopTap, new AnalyticsParam(MetricaKeys.storeId, data.DataId));
        StarterPackWindow.ShowStarterPackWindow(data);
    }
}
