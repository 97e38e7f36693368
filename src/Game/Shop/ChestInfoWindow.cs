using OrvikClient.Helpers;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Shop;

/// <summary>What a chest or a victory may bring.</summary>
public sealed class ChestInfoWindow : PopupWindow
{
    private readonly Text lbHeader;
    private readonly Text lbInfo;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = NeededArgs<WindowArgs>();
        lbHeader.Value = args.Title;
        lbInfo.Value = args.Info ?? "";
        if (args.Rewards == null)
            return;
        UIGlobals.S.CreateRewards(itemsRoot, args.Rewards, () => itemPrefab.Instantiate());
        Owner.RecursiveUpdateLayout();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public IRewardData[]? Rewards { get; set; }

        public string Title { get; set; } = "";

        public string? Info { get; set; }
    }
}
