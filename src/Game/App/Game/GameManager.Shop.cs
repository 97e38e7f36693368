using System.Diagnostics.CodeAnalysis;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace OrvikClient.App;

/// <content>What the player can have for nothing or for a video, what he lacks, and for how long he is a VIP.</content>
public sealed partial class GameManager
{
    public enum CanUseVideoCheckResult
    {
        CanUse = 0,
        Disabled = 1,

        /// <summary>The player has had it a moment ago.</summary>
        TimerNotReady = 2,
    }

    /// <summary>One of the gifts can be taken now.</summary>
    public static bool IsAdGiftAvailable() => ClientProfile.S.Items.AdsGift is { } gift && CanShowAdsGift(gift) && Array.Exists(gift.Slots, x => !x.IsRewarded);

    public static bool CanShowAdsGift([NotNullWhen(true)] AdsGiftInfo? adsGift) =>
        TutorialManager.TutorialCompleted && adsGift is { Slots.Length: > 0 } && StaticData.S.AdsGifts.Find(adsGift.DataRef) != null;

    public CanUseVideoCheckResult CanUseVideoAdv(SingleItemData data, bool processFreeItems, bool checkVideoAdAvailability) =>
        CanUseVideoAdv(data, processFreeItems, checkVideoAdAvailability, out _);

    /// <param name="data">What is to be had.</param>
    /// <param name="processFreeItems">Free items count too.</param>
    /// <param name="checkVideoAdAvailability">A video must be there to be watched.</param>
    /// <param name="remainTime">Seconds until it can be had again.</param>
    public CanUseVideoCheckResult CanUseVideoAdv(SingleItemData data, bool processFreeItems, bool checkVideoAdAvailability, out float remainTime)
    {
        remainTime = 0;
        if (data.Price is not { } price)
            return CanUseVideoCheckResult.Disabled;
        bool isFree = price.IsFree, isVideo = price.VideoAdv;
        var owned = ClientProfile.S.Shop.GetItem(data);
        if ((processFreeItems && isFree) || price.IsDynamic || isVideo)
        {
            if (owned is { PreventPurchase: true })
                return CanUseVideoCheckResult.Disabled;
            if (owned != null && price.IsDynamic)
                (isFree, isVideo) = (owned.DynamicPriceType == DynamicPriceType.Free, owned.DynamicPriceType == DynamicPriceType.VideoAdv);
        }

        if (processFreeItems && isFree)
            return CanUseVideoCheckResult.CanUse;
        if (!isVideo
            || (checkVideoAdAvailability && !AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob))
            || (data.Item.Type != RewardType.Chest && !data.Item.Type.TryToResourceType(out _)))
            return CanUseVideoCheckResult.Disabled;
        if (owned == null)
            return CanUseVideoCheckResult.CanUse;
        long timeout = StaticData.S.Settings.Shop.ShopItemFreeTimeoutMinutes * TimeSpan.TicksPerMinute;
        long left = timeout - (GameplayTime.UtcTicks - owned.LastPurchaseTimeUTC);
        if (left <= 0)
            return CanUseVideoCheckResult.CanUse;
        remainTime = (float)TimeSpan.FromTicks(left).TotalSeconds;
        return CanUseVideoCheckResult.TimerNotReady;
    }

    public bool HasFreeShopItem()
    {
        // Asked each second, so it creates nothing.
        foreach (var owned in ClientProfile.S.Shop.ShopItems)
        {
            if (StaticData.S.ShopItems.GetValueOrDefault(owned.DataRef) is SingleItemData data
                && IsShopItemAvailable(data)
                && ClientProfile.S.Shop.IsActive(data, GameplayTime.UtcTicks)
                && CanUseVideoAdv(data, processFreeItems: true, checkVideoAdAvailability: false) == CanUseVideoCheckResult.CanUse
                && StaticData.S.ShopItemSlots.Find(owned.SlotDataRef, static x => x.DataId) != null)
                return true;
        }

        return false;
    }

    public bool IsShopItemAvailable(ShopItemData data)
    {
        if (!data.AvailableToPlayer)
            return false;
        if (data.Price is not { IsDynamic: true } || ClientProfile.S.Shop.GetItem(data) is not { } owned)
            return true;
        return owned.DynamicPriceType switch
        {
            DynamicPriceType.VideoAdv => !data.RequiresZeroEnergy || ClientProfile.S.GetResource(ResourceType.StoneEnergy) == 0,
            DynamicPriceType.Free => TutorialHintType2.EnergyDepletion.IsCompleted(),
            _ => true,
        };
    }

    public bool IsVIPModeActive() => ClientProfile.S.Items.FindVip(GameplayTime.UtcTicks) != null;

    public double GetRemainingVIPModeDays() =>
        ClientProfile.S.Items.FindVip(GameplayTime.UtcTicks) is { } vip ? TimeSpan.FromTicks(vip.EndActionTimeUTC - GameplayTime.UtcTicks).TotalDays : 0;

    /// <summary>Lists what is missing.</summary>
    public Task ShowNeedResourcesDialogAsync(List<ResPriceData> resRequired) =>
        DialogOverlay.S.ShowModalDialogAsync(resRequired, LocKeys.dlgNeedResTitle, LocKeys.ui_btClose);

    /// <summary>Says how much is missing, and leads to the shop where it is sold. Whoever has enough sees nothing.</summary>
    public async Task ShowNeedResourcesDialogAsync(ResourceType resRequired, int totalRequiredAmount)
    {
        int missing = totalRequiredAmount - ClientProfile.S.GetResource(resRequired);
        if (missing <= 0)
            return;
        string message = Localizer.Get(LocKeys.dlgNeedResText, LocTag.Amount.To(missing));
        ShopCategoryType? category = resRequired == ResourceType.SoftCurrency ? ShopCategoryType.SoftCurrency
            : resRequired == ResourceType.HardCurrency ? ShopCategoryType.HardCurrency
            : null;
        if (category == null)
            await DialogOverlay.S.ShowModalDialogAsync(resRequired, LocKeys.dlgNeedResTitle, message, LocKeys.ui_btClose);
        else if (await DialogOverlay.S.ShowModalDialogAsync(resRequired, LocKeys.dlgNeedResTitle, message, LocKeys.ui_btClose, LocKeys.ui_btGotoShop) == DialogResultType.SecondButton)
            TopPanelOverlay.S.SwitchToShop(category.Value);
    }

    /// <summary>False when the player refuses what the catch needs.</summary>
    public async Task<bool> CheckBeginCatchPermissionsAsync()
    {
        if (!GlobalSettings.EnableGyroscopeCatching || IsCameraAllowed())
            return true;
        await NativePlugin.RequestPermissionsAndWaitAsync([PermissionType.CAMERA]);
        return IsCameraAllowed();
    }

    public void ReportControlsChanged(ClientSettings.CatchMode catchControlsMode)
    {
        if (!StartedFromInit)
            return;
        string control = catchControlsMode switch
        {
            ClientSettings.CatchMode.Joystick => "joystick",
            ClientSettings.CatchMode.StaticControls => "static",
            ClientSettings.CatchMode.RotatingControls => "rotating",
            _ => catchControlsMode.ToString(),
        };
        AnalyticsController.TrackEvent(
            MetricaKeys.catchControlsChanged, new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), new(MetricaKeys.controlType, control));
    }

    private static bool IsCameraAllowed() =>
        NativePlugin.GetAllowedPermissions(PermissionType.CAMERA)[PermissionType.CAMERA] == PermissionResultType.PERMISSION_GRANTED;
}
