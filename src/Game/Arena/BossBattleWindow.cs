using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>A boss with its team; the battle starts here.</summary>
public sealed class BossBattleWindow : PopupWindow, ILeadsToBattle
{
    private readonly Text lbDesc;
    private readonly Text lbReward;
    private readonly Text lbClose;
    private readonly Text lbEnemyName;
    private readonly Text lbEnemyPower;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly BattleTeamView enemyTeamView;
    private readonly SceneObject btContinue;

    [NotCopied]
    private readonly OneAtATime starting = new();

    [NotCopied]
    private MapBossInfo mapBossInfo;

    [NotCopied]
    private BattleCreatureDesc[] enemyCreatures = [];

    public enum Modes
    {
        Battle = 0,

        /// <summary>To read only.</summary>
        Info = 1,
    }

    private float EnemyTeamPower => enemyCreatures.Sum(x => x.CurrentBattlePower);

    public void OnContinueClick() => starting.RunAsync(() => StartBattleAsync(NeededArgs<WindowArgs>())).RunInParrallel(configureAwait: true);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = NeededArgs<WindowArgs>();
        bool isBattle = args.Mode == Modes.Battle;
        btContinue.SetActive(isBattle);
        lbClose.Value = Localizer.Get(isBattle ? LocKeys.ui_btBack : LocKeys.ui_btClose);
        (lbEnemyName.Value, lbDesc.Value) = (args.Data.LocName, args.Data.LocDescription);

        mapBossInfo = FindBoss(args);
        enemyCreatures = mapBossInfo.BossTeamGeneratedData.ToBattleTeam();
        lbEnemyPower.Value = $"{EnemyTeamPower:0}";
        enemyTeamView.Init(enemyCreatures, canUpgrade: false, processCreaturesUnavailableForGladiatorArena: false);
        PossibleRewards.Show(args.Data.Rewards, itemsRoot, itemPrefab, lbReward);
        Owner.RecursiveUpdateLayout();
    }

    /// <summary>Behind a real place a boss gets its team when somebody looks at it first.</summary>
    private static MapBossInfo FindBoss(WindowArgs args)
    {
        if (args.MapItemInfo is not MapPointOfInterestInfo place)
            return (MapBossInfo)args.MapItemInfo;
        place.Boss ??= new MapBossInfo { DataRef = args.Data.DataId };
        Client.S.Profile.UpdateBossTeam(place.Boss);
        return place.Boss;
    }

    private async Task StartBattleAsync(WindowArgs args)
    {
        ClosePopupWindow();
        if (!await TeamEditingWindow.AskForTeamAsync(args.BattleType, TeamEditingWindow.WindowType.BossBattle, EnemyTeamPower))
            return;
        var battle = BattleDesc.OfPlayer(args.BattleType);
        battle.MapItem = args.MapItemInfo.ToDesc();
        battle.ExplicitArenaId = args.Data.ArenaIndex;
        battle.EnemyLevel = mapBossInfo.BossLevel;
        battle.EnemyName = DataProtection.Encrypt(args.Data.LocName);
        battle.EnemyBattlePower = EnemyTeamPower;
        battle.EnemyCreatures = enemyCreatures;
        battle.BossBattleDataId = args.BattleType == BattleType.BossBattle ? args.Data.DataId : null;
        battle.POIType = args.BattleType == BattleType.PointOfInterestBossBattle ? args.POIType : null;
        if (await StateManager.CanBattleAsync(battle) && await Client.S.Profile.BeginBossBattleAsync(args.Data.DataId))
            StateManager.S.SwitchToBattleAsync(battle).RunInParrallel(configureAwait: true);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public BattleType BattleType { get; init; }

        public Modes Mode { get; init; }

        public required BossData Data { get; init; }

        /// <summary>The boss on the map, or the place behind which it waits.</summary>
        public required MapItemInfo MapItemInfo { get; init; }

        public PointOfInterestType? POIType { get; init; }
    }
}
