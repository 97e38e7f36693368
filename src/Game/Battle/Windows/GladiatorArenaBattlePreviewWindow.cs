using System.Globalization;
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>The next gladiator, what the victories so far are worth, and what one more would bring. The player fights on or takes what he has.</summary>
public sealed class GladiatorArenaBattlePreviewWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Text lbTitle;
    private readonly Text lbChangeOpponentPrice;
    private readonly Text lbEnemyPower;
    private readonly Text lbCurrentRewardAmount;
    private readonly Text lbNextRewardAmount;
    private readonly Image changeOpponentCurrencyIcon;
    private readonly BattleTeamView enemyTeamView;
    private readonly Button btChangeOpponentButton;
    private readonly SceneObject pCurrentReward;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;

    [NotCopied]
    private readonly OneAtATime changing = new();

    [NotCopied]
    private BattleDesc battleDesc = new();

    public bool IsEventBlocked => true;

    private static ResPriceData? ChangePrice => StaticData.S.Settings.GladiatorArenaBattleOpponentChangeResPrice;

    private static int Victories => Client.S.Profile.GetSequentialGladiatorArenaVictories();

    /// <summary>By way of the team, which may have tired creatures in it.</summary>
    public void OnStartBattleClick()
    {
        if (changing.IsBusy)
            return;
        var battle = battleDesc;
        OnCloseClick();
        AnalyticsController.TrackEvent(MetricaKeys.tournamentArenaTeamChanging);
        TeamEditingWindow.Open(
            battle,
            TeamEditingWindow.WindowType.GladiatorArena,
            () => WindowManager.S.PushWindowOnce<GladiatorArenaBattlePreviewWindow>(new WindowArgs { Battle = battle }));
    }

    public void OnChangeOpponentButtonClick()
    {
        AnalyticsController.TrackEvent(MetricaKeys.tournamentArenaEnemyChanging);
        changing.RunAsync(FindNextBattleAsync).RunInParrallel(configureAwait: true);
    }

    /// <summary>Whoever has won something is asked whether to take it and end the row.</summary>
    public void OnBackButtonClick()
    {
        if (ClientSettings.GladiatorArenaNeedToProcessVictory.Value && Victories > 0)
            changing.RunAsync(CompleteGladiatorArenaBattlesSequenceAsync).RunInParrallel(configureAwait: true);
        else
            OnCloseClick();
    }

    public override void OnBackButtonPressed() => OnBackButtonClick();

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        battleDesc = NeededArgs<WindowArgs>().Battle;
        var rewards = StaticData.S.GladiatorArenaSettings;
        int won = Math.Min(Victories, rewards.Length - 1);
        lbTitle.Value = string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.gladiatorArenaBattlePreviewTitle), won + 1, rewards.Length);
        pCurrentReward.SetActive(won > 0);
        lbCurrentRewardAmount.Value = won > 0 ? $"{rewards[won - 1].GladiatorPoints}" : "";
        lbNextRewardAmount.Value = $"{rewards[won].GladiatorPoints}";
        ShowPrice(isOffered: won > 0);
        PossibleRewards.Show(StaticData.S.Settings.GladiatorArenaBattleRewardsWin, itemsRoot, itemPrefab);
        UpdateView();
        AnalyticsController.TrackEvent(MetricaKeys.tournamentArenaOpenedWindow);
    }

    /// <summary>The first opponent of a row has to be taken.</summary>
    private void ShowPrice(bool isOffered)
    {
        var looks = ChangePrice is { } price ? GlobalSettings.S.LoadParameters(price.Type) : null;
        if (looks == null)
            Log.LogError($"Unknown resource type {ChangePrice?.Type}");
        btChangeOpponentButton.Owner.SetActive(isOffered && looks != null);
        changeOpponentCurrencyIcon.Src = looks?.defaultIcon;
        lbChangeOpponentPrice.Value = $"{ChangePrice?.Amount}";
    }

    private void UpdateView()
    {
        lbEnemyPower.Value = $"{battleDesc.EnemyBattlePower:0}";
        enemyTeamView.Init(battleDesc.EnemyCreatures ?? [], canUpgrade: false, processCreaturesUnavailableForGladiatorArena: false);
        Owner.RecursiveUpdateLayout();
    }

    /// <summary>Paid for once somebody else has been found.</summary>
    private async Task FindNextBattleAsync()
    {
        if (ClientProfile.S.GetResource(ChangePrice!.Type) >= ChangePrice.Amount)
        {
            var found = await ArenaWindow.SearchBattleAsync(
                firstTime: false, battleDesc.BattleType, BattleArenaModeType.GladiatorArena, blockInput: true);
            if (found.battleData is not { } other)
                return;
            if (await Client.S.Profile.ProcessGladiatorArenaOpponentChange())
            {
                battleDesc = other;
                UpdateView();
                return;
            }
        }

        await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgBuyTitle, LocKeys.dlgBuyFailedResShort, LocKeys.ui_btClose);
    }

    private async Task CompleteGladiatorArenaBattlesSequenceAsync()
    {
        var answer = await DialogOverlay.S.ShowModalDialogAsync(
            LocKeys.confirmGladiatorArenaBattlesCompletionTitle, LocKeys.confirmGladiatorArenaBattlesCompletionText,
            LocKeys.confirmGladiatorArenaBattlesCompletionBtCancel, LocKeys.confirmGladiatorArenaBattlesCompletionBtOK);
        if (answer != DialogResultType.SecondButton)
            return;
        AnalyticsController.TrackEvent(MetricaKeys.tournamentArenaSavedBattle, new AnalyticsParam(MetricaKeys.tournamentArenaBattleNo, Victories));
        string title = lbTitle.Value;
        OnCloseClick();
        await GladiatorReward.ClaimAndShowAsync(title, Localizer.Get(LocKeys.ui_btTake));
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public BattleDesc Battle { get; set; } = new();
    }
}
