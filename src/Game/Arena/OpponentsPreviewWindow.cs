using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>Both teams face to face; from here the battle starts, or another opponent comes for a price.</summary>
public sealed class OpponentsPreviewWindow : PopupWindow, ILeadsToBattle, IGameEventQueueBlocker, ITutorialHintProvider
{
    private readonly MyTeamView myTeamPreview;
    private readonly Text lbEnemyPower;
    private readonly BattleTeamView enemyTeamView;
    private readonly SceneObject btOpponentChanging;
    private readonly Image opponentChangingCostIcon;
    private readonly Text opponentChangingCostPrice;

    [NotCopied]
    private readonly OneAtATime changing = new();

    [NotCopied]
    private readonly MyTeamViewModel myTeam = new();

    [NotCopied]
    private BattleDesc battleDesc;

    public bool IsEventBlocked => true;

    private bool AllowOpponentChanging => NeededArgs<WindowArgs>().AllowOpponentChanging;

    public HintDisplayData? GetTutorialHint() => null;

    public override void OnBackButtonPressed()
    {
    }

    public void OnBattleClick()
    {
        if (changing.IsBusy || StateManager.IsSwitchingState)
            return;
        AnalyticsController.TrackEvent(MetricaKeys.searchForBattle, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        Track(MetricaKeys.arenaStartBattle, MetricaKeys.chaoticArenaStartBattle);
        StateManager.S.SwitchToBattleAsync(battleDesc).RunInParrallel(configureAwait: true);
    }

    public void OnChangeOpponentButtonClick()
    {
        if (!AllowOpponentChanging)
            return;
        Track(MetricaKeys.arenaEnemyChanging, MetricaKeys.chaoticArenaEnemyChanging);
        changing.RunAsync(ChangeOpponentAsync).RunInParrallel(configureAwait: true);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        battleDesc = NeededArgs<WindowArgs>().Battle;
        ArenaWindow.DoMyTeamFullUpdate(
            myTeam,
            Client.S.Profile.GetTeamByType(battleDesc.BattleType.ToBattleTeamType()) ?? [],
            glowIsOn: false,
            processUnavailableForGladiatorArenaCreatures: false);
        myTeamPreview.UpdateItem(myTeam);
        myTeamPreview.OnItemClick += MyTeamView.ShowTapped;
        btOpponentChanging.SetActive(AllowOpponentChanging);
        if (AllowOpponentChanging)
            ShowPrice();
        ShowOpponent();
    }

    protected override void OnBeforeHide()
    {
        myTeamPreview.OnItemClick -= MyTeamView.ShowTapped;
        base.OnBeforeHide();
    }

    private void ShowPrice()
    {
        var price = StaticData.S.Settings.ArenaBattleOpponentChangeResPrice;
        var looks = price == null ? null : GlobalSettings.S.LoadParameters(price.Type);
        if (looks == null)
            Log.LogError($"Unknown resource type {price?.Type}");
        opponentChangingCostIcon.Owner.SetActive(looks != null);
        opponentChangingCostPrice.Owner.SetActive(looks != null);
        opponentChangingCostIcon.Src = looks?.defaultIcon;
        opponentChangingCostPrice.Value = $"{price?.Amount}";
    }

    private void ShowOpponent()
    {
        lbEnemyPower.Value = $"{battleDesc.EnemyBattlePower:0}";
        enemyTeamView.Init(battleDesc.EnemyCreatures ?? [], canUpgrade: false, processCreaturesUnavailableForGladiatorArena: false);
        Owner.RecursiveUpdateLayout();
    }

    private async Task ChangeOpponentAsync()
    {
        var args = NeededArgs<WindowArgs>();
        if (await ArenaWindow.ChangeBattleOpponent(battleDesc.BattleType, battleDesc.BattleArenaMode, autoStart: false) is not { } other)
            return;
        battleDesc = other;
        args.OnOpponentChanged?.Invoke(other);
        ShowOpponent();
    }

    private void Track(MetricaKey arena, MetricaKey chaosDungeon)
    {
        var mode = battleDesc.BattleType.ToBattleArenaModeType();
        if (mode != BattleArenaModeType.GladiatorArena)
            AnalyticsController.TrackEvent(mode == BattleArenaModeType.Arena ? arena : chaosDungeon);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required BattleDesc Battle { get; init; }

        /// <summary>The player may pay for somebody else.</summary>
        public bool AllowOpponentChanging { get; init; }

        /// <summary>Gets whom the player has paid for: he is still there when the player turns back and comes again.</summary>
        public Action<BattleDesc>? OnOpponentChanged { get; init; }
    }
}
