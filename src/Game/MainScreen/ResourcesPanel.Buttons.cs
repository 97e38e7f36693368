using OrvikClient.App;
using OrvikClient.Bag;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <content>Icons lead to the shop, numbers explain themselves.</content>
public sealed partial class ResourcesPanel
{
    public void OnSettingsButtonClick()
    {
        CleanupPopupWindows();
        WindowManager.S.PushWindowOnce<SettingsWindow>(
            new SettingsWindow.WindowArgs { ShowARButton = false, DisableCatchButton = TutorialManager.TutorialActive });
    }

    public void OnProfileClick()
    {
        if (TutorialManager.TutorialActive || WindowManager.S.IsTopWindow<CharacterWindow>())
            return;
        CleanupPopupWindows();
        WindowManager.S.PushWindowOnce<CharacterWindow>(
            new CharacterWindow.WindowArgs { Mode = CharacterWindow.CharacterWindowMode.PlayerProfile, Profile = Client.S.Profile.GetProfileInfo() });
    }

    public void OnVIPIndicatorClick()
    {
        if (StaticData.S.ShopItems.Values.OfType<SingleItemData>().FirstOrDefault(x => x.Category == ShopCategoryType.VIP) is { } vip)
            WindowManager.S.PushWindowOnce<VIPWindow>(new VIPWindow.WindowArgs { Data = vip, Source = VIPWindow.SourceTypes.None });
    }

    public void OnManaClick() => Parent.SwitchToShop(ShopCategoryType.Consumables);

    public void OnSoftCurrencyClick() => Parent.SwitchToShop(ShopCategoryType.SoftCurrency);

    public void OnHardCurrencyClick() => Parent.SwitchToShop(ShopCategoryType.HardCurrency);

    public void OnManaValueClick()
    {
        if (energyCounterType is not { Data: { } data } shown)
            return;
        Explain(lbEnergyCount, shown, LocTag.Amount.To(data.RestorationValue), LocTag.Time.To(data.RestorationPeriodMinutes));
    }

    public void OnSoftCurrencyValueClick() => Explain(lbSoftCurrencyCount, GlobalSettings.S.LoadParameters(ResourceType.SoftCurrency));

    public void OnHardCurrencyValueClick() => Explain(lbHardCurrencyCount, GlobalSettings.S.LoadParameters(ResourceType.HardCurrency));

    private static void Explain(Text label, ResourceParameters? resource, params TagReplacement[] tags)
    {
        if (resource != null)
            WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltip(label.Rect, resource.LocName, resource.LocEntry?.Get(EntityLocType.Hint, tags) ?? resource.LocHint);
    }

    /// <summary>Makes room for a window that is not to lie on others.</summary>
    private static void CleanupPopupWindows()
    {
        var windows = WindowManager.S;
        windows.GetWindow<MainWindow>()?.HideMapInfoPanel(instant: true, resumeUserEvents: false);
        windows.RemoveWindow<CharacterWindow>();
        windows.RemoveWindow<SettingsWindow>();
        windows.RemoveWindow<InventoryWindow>();
        windows.RemoveWindow<CreatureInfoWindow>();
    }
}
