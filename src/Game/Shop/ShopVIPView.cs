using OrvikClient.App;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>The way to become a VIP.</summary>
public sealed class ShopVIPView : ShopBannerView
{
    private readonly Text lbName;
    private readonly SpecialOfferSalePanel salePanel;
    private readonly UIBuyButtonPlace btBuy;

    [NotCopied]
    private SingleItemData data;

    public override void UpdateItem(IListViewModel viewModel)
    {
        data = Cast<ShopVIPViewModel>(viewModel).Data;
        lbName.Value = data.LocName;
        salePanel.SetSale(Localizer.Get(LocKeys.VIPSaleText), "");
        ShopPurchase.ShowPrice(btBuy, data);
    }

    public override void OnSecondsTick() => ShopPurchase.ShowPrice(btBuy, data);

    public override void OnPointerClick()
    {
        if (GameManager.S.IsVIPModeActive())
            return;
        AnalyticsController.TrackEvent(MetricaKeys.vipShopTap);
        VIPWindow.Open(VIPWindow.SourceTypes.ShopOffer, data);
    }
}
