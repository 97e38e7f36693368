using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Shop;

/// <summary>Everything that can be bought.</summary>
public sealed class ShopWindow : BaseWindow, ITopPanelHider
{
    public bool ShowTopPanel => true;

    public bool ShowButtonsPanel => true;

    public void ScrollToView(ShopCategoryType category)
    {
    }

    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>The shelf that is shown first.</summary>
        public ShopCategoryType? ScrollToView { get; set; }
    }
}
