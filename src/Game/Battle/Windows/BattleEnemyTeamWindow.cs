/*
 * Presents an enemy team, its name and the rewards, all taken from WindowArgs when the window is
 * shown. The continue button closes the window and then hands control back through
 * OnContinueAction. Nothing is worked out here: the caller supplies finished texts, creatures and
 * rewards.
 */
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>The guardian whom an amulet has called: its team, and what it guards.</summary>
public sealed class BattleEnemyTeamWindow : PopupWindow
{
    private readonly Text lbHeader;
    private readonly Text lbDesc;
    private readonly Text lbEnemyName;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly BattleTeamView enemyTeamView;

    public void OnContinueClick()
    {
        OnCloseClick();
        // Closing comes first, so whatever the action opens doesn't meet this window still waiting
        // to be closed.
        NeededArgs<WindowArgs>().OnContinueAction?.Invoke();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = NeededArgs<WindowArgs>();
        (lbHeader.Value, lbDesc.Value, lbEnemyName.Value) = (args.LocTitle, args.LocDesc, args.LocEnemyName);
        enemyTeamView.Init(args.EnemyCreatures, canUpgrade: false, processCreaturesUnavailableForGladiatorArena: false);
        UIGlobals.S.CreateRewards(itemsRoot, args.Rewards, () => itemPrefab.Instantiate(null), needAnimShowing: true);
        // Comes last, since the texts, team and reward items set above can change the sizes it
        // arranges.
        Owner.RecursiveUpdateLayout();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public string LocTitle { get; set; } = "";

        public string LocDesc { get; set; } = "";

        public string LocEnemyName { get; set; } = "";

        /// <summary>For a victory.</summary>
        public RewardData[] Rewards { get; set; } = [];

        public BattleCreatureDesc[] EnemyCreatures { get; set; } = [];

        public Action? OnContinueAction { get; set; }
    }
}
