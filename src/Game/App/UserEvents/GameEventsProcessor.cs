using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>Shows what the rules tell and no window waits for: levels, purchases, contracts that are over.</summary>
internal sealed class GameEventsProcessor
{
    private static readonly LogCat Log = new("Core");

    public GameEventsProcessor(GameEvents events)
    {
        events.OnPlayerLevelUp += GameEvents_OnPlayerLevelUp;
        events.OnItemPurchased += GameEvents_OnItemPurchased;
        events.OnItemPurchaseFailed += GameEvents_OnItemPurchaseFailed;
        events.OnContractRemoved += GameEvents_OnContractRemoved;
        events.OnCampaignStart += static _ => UserEventsQueue.S?.TryAddEvent(UiUserEvent.CampaignStart);
    }

    private static WindowManager Windows => WindowManager.S;

    private static void GameEvents_OnPlayerLevelUp(PlayerLevelUpEvent ev)
    {
        AnalyticsController.TrackEvent(MetricaKeys.newLevel, new AnalyticsParam(FormatUtils.FormatPrice(ev.NewLevel), ""));
        MetricaKey? early = ev.NewLevel switch
        {
            2 => MetricaKeys.mNewLevel2,
            3 => MetricaKeys.mNewLevel3,
            4 => MetricaKeys.mNewLevel4,
            5 => MetricaKeys.mNewLevel5,
            _ => null,
        };
        if (early is { } key)
            AnalyticsController.TrackEvent(key);
        Windows.PushWindow<NewLevelWindow>(
            new NewLevelWindow.WindowArgs { Level = ev.NewLevel, Rewards = ev.Rewards, PlayerImprovementType = ev.PlayerImprovementType });
        MapPlaceManager.S?.UpdatePortalPlacePoint();
        MapPlaceManager.S?.UpdateContractDeliveryReceiverPlacePoint();
    }

    private static void GameEvents_OnItemPurchased(ItemPurchasedEvent ev)
    {
        ShopItemData? bought = StaticData.S.ShopItems.GetValueOrDefault(ev.DataRef)
            ?? StaticData.S.RemoteGameData.BonusPacks.Find(x => x.DataId == ev.DataRef);
        if (bought is SingleItemData item)
            ShowPurchase(ev, item);
        else if (bought is BonusPackData)
            ShowBonusPack(ev);
    }

    private static void ShowPurchase(ItemPurchasedEvent ev, SingleItemData item)
    {
        bool isGift = ev.IsFree || ev.VideoAdv;
        Track(ev.IsFree ? MetricaKeys.freeShopPurchase : ev.VideoAdv ? MetricaKeys.videoAdsFromShop : MetricaKeys.purchasingInShop, ev);
        if (item.Category == ShopCategoryType.VIP)
        {
            OpenVIPActivationWindowAsync().RunInParrallel(configureAwait: true);
            return;
        }

        var type = item.Item.Type;
        bool isFirstAmulet = type == RewardType.AmuletOfTime && !TutorialHintType2.AmuletOfTimeFirstUsage.IsCompleted();
        bool canActivate = isGift && (item.IsAutoActivated || isFirstAmulet) && type.CanUseConsumableItem();
        if (isFirstAmulet || canActivate || ev.Rewards.Rewards is not [var reward])
        {
            ShowRewards(ev.Rewards, canActivate);
            return;
        }

        if (reward.Type == RewardType.Creature)
        {
            WelcomeAsync(ev.Rewards).RunInParrallel(configureAwait: true);
            return;
        }

        if (UIGlobals.S.GetDefaultIcon(reward.Type) is { } icon)
        {
            bool isCurrency = item.Category is ShopCategoryType.SoftCurrency or ShopCategoryType.HardCurrency;
            TopPanelOverlay.S?.SpawnObtainedClickableItemIndicator(icon, reward.Amount, showBackground: true, isCurrency);
        }

        TopPanelOverlay.S?.ShowRewardReceived(ev.Rewards);
    }

    /// <summary>A creature is met as after a catch.</summary>
    private static async Task WelcomeAsync(RewardList rewards)
    {
        var bought = rewards.Rewards[0];
        var owned = ClientProfile.S.Collection.GetCreature(bought.DataRef);
        var args = new CatchWinWindow.WindowArgs
        {
            DataRef = bought.DataRef,
            Rewards = rewards,
            IsBought = true,
            // It has joined the collection already.
            IsFirstCreatureInCollection = owned?.Count == bought.Amount && owned.Level == StaticData.S.Creatures[bought.DataRef].BaseLevel,
        };
        await Windows.PushModalWindowAsync<CatchWinWindow>(args);
        if (args.IsEnabledGoToCollection)
            TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Creatures);
    }

    private static void ShowBonusPack(ItemPurchasedEvent ev)
    {
        Track(MetricaKeys.purchasingIAPPack, ev);
        ShowRewards(ev.Rewards, canActivate: false);
    }

    private static void GameEvents_OnItemPurchaseFailed(ItemPurchaseFailedEvent ev)
    {
        string message = $"PurchaseFailed: #{ev.DataRef}, code={ev.PurchasingErrorCode}";
        if (ev.PurchasingErrorCode == (int)PurchaseFailureReason.UserCancelled)
            Log.Log(message);
        else
            Log.LogError(message);
        DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgBuyTitle, LocKeys.dlgBuyFailedError, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
    }

    private static void GameEvents_OnContractRemoved(ContractRemovedEvent ev)
    {
        if (StaticData.S.ContractTemplates.GetValueOrDefault(ev.ConractTemplateId)?.Type == ContractTypes.Delivery)
            MapPlaceManager.S?.DestroyCurrentDeliveryReceiver();
    }

    private static async Task OpenVIPActivationWindowAsync()
    {
        await Engine.Current.Frame.Next();
        Windows.PushWindow<VIPModeActivationWindow>();
    }

    private static void ShowRewards(RewardList rewards, bool canActivate) => Windows.PushWindow<GainRewardWindow>(
        new GainRewardWindow.WindowArgs { Rewards = rewards, IsVideoAdsRewardBonusEnabled = false, CanActivateNow = canActivate });

    private static void Track(MetricaKey key, ItemPurchasedEvent ev) => AnalyticsController.TrackEvent(
        key, new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), new(MetricaKeys.shopItemId, ev.DataRef));
}
