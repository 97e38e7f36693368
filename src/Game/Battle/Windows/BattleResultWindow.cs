using OrvikClient.Logic;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>
/// Tells of a battle: over its scene right after it, or over the map when the battle was interrupted and has been settled at the next start.
/// </summary>
public abstract class BattleResultWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly SceneObject? fx;

    public override BlurModeType BlurMode => WindowManager.S.IsBattleWindowsBlurEnabled ? BlurModeType.OnlyIfNormalSize : BlurModeType.ForceOff;

    public bool IsEventBlocked => true;

    /// <summary>Who did how much.</summary>
    public void OnInfoClick() =>
        WindowManager.S.PushWindowOnce<BattleInfoWindow>(new BattleInfoWindow.WindowArgs { Battle = NeededArgs<ResultArgs>().Battle });

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        fx?.SetActive(!WindowManager.S.IsBattleWindowsBlurEnabled);
    }

    protected static void ShowRewards(RectNode itemsRoot, InventorySingleItemView itemPrefab, RewardList? rewards) =>
        UIGlobals.S.CreateRewards(
            itemsRoot,
            rewards,
            () =>
            {
                var item = itemPrefab.Instantiate(null);
                item.Owner.SetActive(true);
                item.SetCounterBgType(isBrightColor: true);
                return item;
            },
            needAnimShowing: true);

    public abstract class ResultArgs : BaseWindowArgs
    {
        public BattleDesc Battle { get; set; } = new();
    }
}
