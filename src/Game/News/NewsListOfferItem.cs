/*
 * Shows a pack as a row in the list and leads a tap to its own window. Init lets the base class
 * fill the row and then puts the pack's colours, banner, price and sale texts over it. The pack is
 * read from ctx, so base.Init has to come first.
 */
using OrvikClient.Data;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using RuvAzor.Data.Shop;

namespace OrvikClient.News;

/// <summary>A pack that is on offer for some time, in its own colours.</summary>
public sealed class NewsListOfferItem : NewsListItem
{
    private readonly Control frame;
    private readonly Image bannerIcon;
    private readonly UIBuyButtonPlace btBuy;
    private readonly SpecialOfferSalePanel salePanel;

    /// <summary>
    /// A VIP item in offerData would fail this cast.
    /// </summary>
    private BonusPackData Pack => (BonusPackData)ctx.offerData!;

    public override void Init(IBannerInfoContext ctx)
    {
        base.Init(ctx);
        var looks = GlobalSettings.S.ShopPacks[Pack]!;
        frame.Color = looks.frameColor;
        looks.ShowBanner(Bg!, bannerIcon);
        Bg!.Rect.AnchoredPosition = new Vector2(0, looks.bannerImageHeightOffset);
        ShopPurchase.ShowPrice(btBuy, Pack);
        // For a pack, Info holds the bonus amount and desc the bonus description.
        salePanel.SetSale(this.ctx.Info, this.ctx.desc);
    }

    protected override void OnClick(PointerData data)
    {
        AnalyticsController.TrackEvent(MetricaKeys.offersShopTap, new AnalyticsParam(MetricaKeys.storeId, Pack.DataId));
        StarterPackWindow.ShowStarterPackWindow(Pack);
    }
}
