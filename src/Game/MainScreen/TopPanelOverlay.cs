using OrvikClient.Data;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace OrvikClient.MainScreen;

/// <summary>The resource bar above and the main buttons below, over every window.</summary>
public sealed class TopPanelOverlay : UIOverlay<TopPanelOverlay>
{
    public MainWindowModeType WindowMode { get; private set; }

    /// <summary>The choice between the worlds is open.</summary>
    public bool MapSelectVisible => false;

    public static bool IsDuelAvailable() => false;

    public static bool IsMapLayersAvailable() => false;

    /// <summary>Goes to another mode of the main screen; false when it is still closed to the player.</summary>
    public bool SwitchToWindowMode(MainWindowModeType mode) => false;

    /// <summary>Opens the shop at one of its shelves; false when it is still closed to the player.</summary>
    public bool SwitchToShop(ShopCategoryType scrollToView) => false;

    /// <summary>The map can be seen: the panels come in.</summary>
    public void ReportLoadCompleted()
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
