/*
 * Serves two states of one row, told apart by ctx.offerData: null means that the daily gems can be
 * taken, a value is the VIP time for sale. Init shows the controls of the state at hand. OnClick
 * then either claims the gems through TakeGoldAsync or opens VIPWindow.
 */
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.News;

/// <summary>The gems that a VIP gets each day, or the offer to become one.</summary>
public sealed class NewsListVIPItem : NewsListItem
{
    private readonly UIBuyButtonPlace btBuy;
    private readonly SpecialOfferSalePanel salePanel;
    private readonly SceneObject btTake;
    private readonly SceneObject pGoldReward;
    private readonly Image goldRewardIcon;
    private readonly Text lbGoldRewardAmount;

    [NotCopied]
    private readonly OneAtATime taking = new();

    public override void Init(IBannerInfoContext ctx)
    {
        base.Init(ctx);
        var offer = this.ctx.offerData;
        // The two halves exclude each other: price and sale panel with an offer, take button and
        // gem reward without one.
        btBuy.Owner.SetActive(offer != null);
        salePanel.Owner.SetActive(offer != null);
        btTake.SetActive(offer == null);
        pGoldReward.SetActive(offer == null);
        goldRewardIcon.Src = UIGlobals.S.GetDefaultIcon(RewardType.HardCurrency);
        lbGoldRewardAmount.Value = $"{StaticData.S.Settings.VIPModeDailyGoldRewardAmount}";
        if (offer == null)
            return;
        ShopPurchase.ShowPrice(btBuy, offer);
        salePanel.SetSale(this.ctx.Info, this.ctx.desc);
    }

    protected override void OnClick(PointerData data)
    {
        // A row that still shows an offer while VIP mode is active ignores the tap.
        if (ctx.offerData == null)
        {
            taking.RunAsync(TakeGoldAsync).RunInParrallel(configureAwait: true);
        }
        else if (!GameManager.S.IsVIPModeActive())
        {
            AnalyticsController.TrackEvent(MetricaKeys.vipShopTap);
            VIPWindow.Open(VIPWindow.SourceTypes.News, (SingleItemData)ctx.offerData);
        }
    }

    private static async Task TakeGoldAsync()
    {
        // No answer or an empty reward list ends the claim without any sign. Of several rewards
        // only the first flies to the panel, while ShowRewardReceived gets the whole list.
        if (await Client.S.Profile.GetActiveVIPModeDailyRewardAsync() is not { Reward.Rewards: [var gold, ..] rewards })
            return;
        TopPanelOverlay.S.SpawnObtainedClickableItemIndicator(UIGlobals.S.GetDefaultIcon(gold.Type), gold.Amount, showBackground: true, isCurrency: true);
        TopPanelOverlay.S.ShowRewardReceived(rewards);
        AnalyticsController.TrackEvent(MetricaKeys.vipDailyGold, new AnalyticsParam("remaining days", (int)GameManager.S.GetRemainingVIPModeDays()));
        // Comes last: if the check raises OnNewsChanged, NewsWindow may destroy this very row.
        NewsController.S.CheckEverything();
    }
}
