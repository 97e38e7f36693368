using OrvikClient.Helpers;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>The player has won, and gets something for it.</summary>
public sealed class BattleWinWindow : RatedBattleWindow
{
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly UIHeader header;
    private readonly UIHeader bossHeader;
    private readonly SceneObject pStars;
    private readonly Text lbTitleReward;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = NeededArgs<WindowArgs>();
        var type = args.Battle.BattleType;

        // What the line above tells needs no tile.
        var points = RatedBy(type)?.ToRewardType();
        var rewards = new RewardList(RewardSourceType.BattleEnd, args.Rewards?.Rewards.Where(x => x.Type != points) ?? []);
        ShowRewards(itemsRoot, itemPrefab, rewards);
        lbTitleReward.Value = Localizer.Get(new LocKey(rewards.Rewards.Count > 0 ? "RewardWindow/Title" : "Battle/Win/Nothing"));
        header.Owner.SetActive(type != BattleType.BossBattle);
        bossHeader.Owner.SetActive(type == BattleType.BossBattle);
        if (type is BattleType.BossBattle or BattleType.PointOfInterestBossBattle)
            bossHeader.SetView(UIHeader.HeaderViewType.Simple, withElements: true);
        pStars.SetActive(true);
        ShowRating(args, "+{0}", skipsNothing: true);
        Owner.RecursiveUpdateLayout();
    }

    public sealed class WindowArgs : RatedArgs;
}
