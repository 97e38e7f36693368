using OrvikClient.Collection;
using OrvikClient.Helpers;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>The player has reached a level: what he gets for it, and what he is better at now.</summary>
public sealed class NewLevelWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly Text lbLevel;
    private readonly Text lbImprovementTitle;
    private readonly Text lbImprovementInfo;
    private readonly SceneObject playerImprItemsRoot;

    public bool IsEventBlocked => true;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = Args<WindowArgs>() ?? new WindowArgs();
        lbLevel.Value = $"{args.Level}";
        UIGlobals.S.CreateRewards(itemsRoot, args.Rewards, InstantiateItem, needAnimShowing: true);
        var items = playerImprItemsRoot.GetComponentsInChildren<PlayerImprovementItem>(includeInactive: true);
        var level = StaticData.S.GetLevel(args.Level);
        playerImprItemsRoot.SetActive(level != null);
        if (level == null)
            Log.LogError($"Error! There isn't level data for level {args.Level}");
        foreach (var item in items)
        {
            float? gain = item.PlayerImprType switch
            {
                PlayerImprovementType.CatchDist => level?.AddCatchDist,
                PlayerImprovementType.TimeSec => level?.AddTimeSec,
                PlayerImprovementType.Damage => level?.AddDamage,
                _ => null,
            };
            if (gain is { } value)
                item.Init(value, isBonus: true);
            item.ToggleSelection(item.PlayerImprType == args.PlayerImprovementType);
        }

        var info = items.Exists(x => x.PlayerImprType == args.PlayerImprovementType)
            ? Array.Find(UIGlobals.S.playerImprovementInfoTexts, x => x.playerImprType == args.PlayerImprovementType)
            : null;
        lbImprovementTitle.Value = info == null ? "" : $"+ {Localizer.Get(info.infoTitle)}";
        lbImprovementInfo.Value = Localizer.Get(info?.infoTextAdding ?? LocKeys.impDefaultInfo);
        Owner.RecursiveUpdateLayout();
    }

    private InventorySingleItemView InstantiateItem()
    {
        var item = itemPrefab.Instantiate();
        item.Owner.SetActive(true);
        item.SetCounterBgType(isBrightColor: true);
        item.PlayShowing(itemsRoot.Children.Count);
        return item;
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public int Level { get; set; }

        public RewardList? Rewards { get; set; }

        public PlayerImprovementType PlayerImprovementType { get; set; }
    }
}
