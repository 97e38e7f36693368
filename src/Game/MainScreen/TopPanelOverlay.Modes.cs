using System.Globalization;
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Campaigns;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <content>The screens that the main buttons lead to. A change closes every window above the map first.</content>
public sealed partial class TopPanelOverlay
{
    private static readonly Vector2 MapSelectTooltipOffset = new(0, -100);

    public event Action<MainWindowModeType>? OnModeChanged;

    [NotCopied]
    public MainWindowModeType WindowMode { get; private set; }

    /// <summary>The choice between the worlds is open.</summary>
    public bool MapSelectVisible => mapSelect.IsVisible;

    /// <summary>Whether a screen is open to the player; if not, he is told why.</summary>
    public bool TrySwitchMode(MainWindowModeType buttonType)
    {
        if (ClientProfile.S.Base.CharacterDataRef == null)
            return false;
        return buttonType switch
        {
            MainWindowModeType.Shop => CanOpen(buttonType, LocKeys.mainShop),
            MainWindowModeType.Creatures => CanOpen(buttonType, LocKeys.mainCreatures),
            MainWindowModeType.Arena => CanOpen(buttonType, LocKeys.mainArena),
            MainWindowModeType.Campaign => CanOpen(buttonType, LocKeys.mainCampaign),
            MainWindowModeType.ArenaGladiatorBattle => CanFightGladiators(),
            MainWindowModeType.Inventory => CanIncubate(),
            _ => true,
        };
    }

    /// <summary>Goes to one of the main screens; false when it is still closed to the player.</summary>
    /// <param name="buttonType">The screen.</param>
    /// <param name="args">For its window; the arena has its own.</param>
    public bool SwitchToWindowMode(MainWindowModeType buttonType, BaseWindowArgs? args = null)
    {
        if (!TrySwitchMode(buttonType))
            return false;
        WindowMode = buttonType;
        WindowManager.S.PopAllWindows();
        SetActiveButton(buttonType);
        BaseWindow? screen = null;
        switch (buttonType)
        {
            case MainWindowModeType.Map:
                SoftTutorialHints.S?.UpdateAutoHint();
                break;
            case MainWindowModeType.Shop:
                screen = WindowManager.S.PushWindowOnce<ShopWindow>(args);
                break;
            case MainWindowModeType.Creatures:
                screen = WindowManager.S.PushWindowOnce<CreaturesCollectionWindow>(args);
                break;
            case MainWindowModeType.Campaign:
                screen = WindowManager.S.PushWindowOnce<CampaignWindow>(args);
                break;
            case MainWindowModeType.Arena or MainWindowModeType.ArenaGladiatorBattle:
                bool isAmongGladiators = buttonType == MainWindowModeType.ArenaGladiatorBattle;
                screen = WindowManager.S.PushWindowOnce<ArenaWindow>(new ArenaWindow.WindowArgs { AutoStartGladiatorArenaBattle = isAmongGladiators });
                break;
        }

        // A screen that fails is closed at once. What is left is the map, whose buttons come only with its own mode.
        if (screen != null && !WindowManager.S.IsInStack(screen))
            return SwitchToWindowMode(MainWindowModeType.Map);
        OnModeChanged.TellEach(WindowMode);
        UpdateBadges();
        panel.WindowModeChanged(WindowMode);
        return true;
    }

    public bool SwitchToCampaignWindowMode(CampaignTypes campaignType) =>
        SwitchToWindowMode(MainWindowModeType.Campaign, new CampaignWindow.WindowArgs { CampaignType = campaignType });

    /// <summary>Opens the shop at one of its shelves; false when it is still closed to the player.</summary>
    public bool SwitchToShop(ShopCategoryType scrollToView)
    {
        if (WindowMode != MainWindowModeType.Shop)
            return SwitchToWindowMode(MainWindowModeType.Shop, new ShopWindow.WindowArgs { ScrollToView = scrollToView });
        WindowManager.S.GetWindow<ShopWindow>()?.ScrollToView(scrollToView);
        return true;
    }

    /// <summary>Players fight players only while the lobby is there; the player may try to reach it again.</summary>
    public async Task ShowArenaOfflineDialogAsync(MainWindowModeType windowMode)
    {
        var answer = await DialogOverlay.S.ShowModalDialogAsync(
            LocKeys.mainArena, LocKeys.serverConnectionArena, LocKeys.ui_btClose, LocKeys.btConnectionTryAgain);
        if (answer == DialogResultType.SecondButton)
            ReloadMap(windowMode);
    }

    /// <summary>Lets the player choose between the worlds, once there is a choice.</summary>
    public void ShowMapSelect()
    {
        if (StateManager.IsSwitchingState)
            return;
        if (IsMapLayersAvailable())
        {
            TutorialHintType.MapLayersFirstHint.MakeCompleted();
            mapSelect.Show();
        }
        else if (WindowMode == MainWindowModeType.Map && TutorialManager.TutorialCompleted)
        {
            WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltipByLocKey(
                buttons.GetButtonRectTransform(MainWindowModeType.Map),
                MapSelectTooltipOffset,
                LocKeys.mainStoneWorld,
                LocKeys.warningStoneWorldLocked,
                LocTag.Level.To(MinLevelForMapLayers));
        }
    }

    public void HideMapSelect(bool instant) => mapSelect.Hide(instant);

    /// <summary>Connects to the lobby again and comes back to one of the main screens.</summary>
    public static void ReloadMap(MainWindowModeType windowMode) =>
        StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { ForceReloadScene = true, WindowMode = windowMode }).RunInParrallel(configureAwait: true);

    private bool CanOpen(MainWindowModeType mode, LocKey title)
    {
        if (!TutorialManager.TutorialActive)
            return true;
        Explain(mode, title, LocKeys.willBeAvailableAfterTut);
        return false;
    }

    private bool CanFightGladiators()
    {
        if (IsGladiatorArenaAvailableWithConnection())
            return CanOpen(MainWindowModeType.Arena, LocKeys.mainArena);
        LoadingOverlay.S?.HideLoadingScreenAsync(animated: false).RunInParrallel(configureAwait: true);
        int needed = StaticData.S.Settings.MinLevelForGladiatorArenaMode;
        if (Level < needed)
            Explain(MainWindowModeType.Arena, LocKeys.mainArena, LocKeys.warningArenaLocked, LocTag.Level.To(needed));
        else if (!CanAccessArenaModeByCreatures())
            Explain(MainWindowModeType.Arena, LocKeys.mainArena, LocKeys.warningChangeTeamLocked);
        else if (!IsOnline)
            ShowArenaOfflineDialogAsync(MainWindowModeType.ArenaGladiatorBattle).RunInParrallel(configureAwait: true);
        return false;
    }

    private bool CanIncubate()
    {
        if (IsPlayerLevelAvailableForIncubation() || Client.S.Profile.IsIncubationAvailable())
            return true;
        string text = string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.petIncubationLevelAvailable), MinLevelForIncubation);
        WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltip(
            buttons.GetButtonRectTransform(MainWindowModeType.Creatures), Localizer.Get(LocKeys.mainInventory), text);
        return false;
    }

    private void Explain(MainWindowModeType mode, LocKey title, LocKey text, params TagReplacement[] tags) =>
        WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltipByLocKey(buttons.GetButtonRectTransform(mode), title, text, tags);
}
