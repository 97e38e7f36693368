using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>The resource bar above and the main buttons below, over every window.</summary>
public sealed class TopPanelOverlay : UIOverlay<TopPanelOverlay>
{
    public MainWindowModeType WindowMode { get; private set; }

    /// <summary>The choice between the worlds is open.</summary>
    public bool MapSelectVisible => false;

    public static bool IsDuelAvailable() => false;

    public static bool IsMapLayersAvailable() => false;

    public static bool IsArenaAvailable() => false;

    public static bool IsExorcismAvailable() => false;

    /// <summary>Something that was put off may appear now: a message, a hint, an offer.</summary>
    public static bool CanShowTutorialMessage() => false;

    /// <summary>Goes to one of the main screens; false when it is still closed to the player, who is told why.</summary>
    public bool SwitchToWindowMode(MainWindowModeType buttonType, BaseWindowArgs? args = null) => false;

    /// <summary>Opens the shop at one of its shelves; false when it is still closed to the player.</summary>
    public bool SwitchToShop(ShopCategoryType scrollToView) => false;

    /// <summary>The map can be seen: the panels come in.</summary>
    public void ReportLoadCompleted()
    {
    }

    /// <summary>The windows have changed, or what the player looks at.</summary>
    public void UpdateView()
    {
    }

    /// <summary>The bar counts the energy of the present world again.</summary>
    public void SetEnergyView()
    {
    }

    /// <summary>A message rises over everything and fades.</summary>
    public void SpawnFlyingText(LocKey text, SpawnMode mode, Color? overrideColor = null) => SpawnFlyingText(Localizer.Get(text), mode, overrideColor);

    public void SpawnFlyingText(string localizedText, SpawnMode mode, Color? overrideColor = null)
    {
    }

    /// <summary>Something that was just got flies into the bar.</summary>
    public void SpawnObtainedClickableItemIndicator(string? icon, int amount, bool showBackground, bool isCurrency)
    {
    }

    /// <summary>Counts the bar up for each reward that it shows.</summary>
    public void ShowRewardReceived(RewardList rewards)
    {
    }

    public override void OnShow(ShowOverlayArgs? args)
    {
    }

    public override void OnHide(HideOverlayArgs? args)
    {
    }

    public override void Clear()
    {
    }

    public override UiProcessState OnBackButtonPressed() => UiProcessState.None;

    public void ResetToDefaultTopBottomPanelAnimation()
    {
    }

    public void EnableDialogMentor(bool v)
    {
    }
}
