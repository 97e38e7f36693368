using OrvikClient.Data;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>What the victories among gladiators have brought.</summary>
public sealed class GladiatorArenaRewardWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Text lbTitle;
    private readonly ButtonPlace btConfirm;
    private readonly InventorySingleItemView refGladiatorPoints;

    public bool IsEventBlocked => true;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = NeededArgs<WindowArgs>();
        (lbTitle.Value, btConfirm.Text) = (args.TitleText, args.ConfirmText);
        refGladiatorPoints.InitSingle(
            GlobalSettings.S.LoadParameters(ResourceType.GladiatorPoints)?.defaultIcon, args.GladiatorPoints, useXSymbol: false);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public string TitleText { get; set; } = "";

        public string ConfirmText { get; set; } = "";

        public int GladiatorPoints { get; set; }
    }
}
