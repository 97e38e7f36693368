using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <content>From the arrival to the last word.</content>
public sealed partial class BattleManager
{
    /// <summary>A person calls, and the creatures come.</summary>
    private readonly float callSeconds = 0.5f;

    /// <summary>Between the last blow and the word, and for the word.</summary>
    private readonly float cheerSeconds = 3;
    private readonly float endTextSeconds = 2;

    /// <summary>The player has given up.</summary>
    private bool hasEscaped;

    /// <summary>Ends a battle that began, whatever comes of it.</summary>
    public Task DoExit()
    {
        bool isWin = CurrentStep == StepType.Win;
        return LeaveAsync(() =>
        {
            if (Desc!.BattleType == BattleType.Debug)
            {
                GameManager.Quit();
                return Task.CompletedTask;
            }

            return StateManager.S.SwitchToGlobalMapAsync(MakeMapDesc(Desc, isWin));
        });
    }

    private static GlobalMapDesc MakeMapDesc(BattleDesc desc, bool isWin)
    {
        bool hasNext = isWin && desc.BattleType == BattleType.GladiatorArena && Profile.ShouldContinueGladiatorArenaSequence();
        return new GlobalMapDesc
        {
            WindowMode = desc.BattleType switch
            {
                BattleType.Arena or BattleType.ChaosDungeon => MainWindowModeType.Arena,
                BattleType.GladiatorArena => hasNext ? MainWindowModeType.ArenaGladiatorBattle : MainWindowModeType.Arena,
                BattleType.Mission => MainWindowModeType.Campaign,
                _ => MainWindowModeType.Map,
            },
            CampaignType = desc.BattleType == BattleType.Mission ? desc.CampaignType : null,
            SwitchingReason = desc.BattleType == BattleType.Mission
                ? isWin ? SwitchingReason.WonCampaignBattle : SwitchingReason.LostCampaignBattle
                : isWin ? SwitchingReason.WonBattle : SwitchingReason.LostBattle,
            DoNotHideLoadingOverlay = hasNext,
        };
    }

    private async Task StartUpAsync(CancellationToken ct)
    {
        SoundManager.S?.Vibrate();
        Model.EnemyPlayer.CharacterView?.StartCastAnimation(withFx: false);
        await Frame.Delay(callSeconds, ct);
        await PlaceTeamAsync(BattleSide.Enemy, Desc!.EnemyCreatures, ct);
        Model.LocalPlayer.CharacterView?.StartCastAnimation(withFx: false);
        await Frame.Delay(callSeconds, ct);
        await PlaceTeamAsync(BattleSide.LocalPlayer, Desc.PlayerCreatures, ct);
        await BattleWindow.S.AnimateStartupAsync();
        ct.ThrowIfCancellationRequested();
        CurrentStep = StepType.Battle;
    }

    private async Task FightAsync(CancellationToken ct)
    {
        var progress = ClientProfile.S.Progress;
        Fight.AIStrategy = Desc!.BattleType == BattleType.Arena
            ? BattleBalancer.CalculateAIStrategy(progress.ArenaBattles, progress.ArenaWinRatingRatio)
            : BattleBalancer.GetHardStrategy();
        Log.Log($">>>>>> Battle Started. AI Parameters={Fight.AIStrategy} tutorialMode={TutorialMode}");
        Log.Log($"LocalPlayer: {string.Join(',', Model.LocalPlayer.Creatures)}");
        Log.Log($"EnemyPlayer: {string.Join(',', Model.EnemyPlayer.Creatures)}");
        if (TutorialMode == TutorialModeType.FirstBattle)
            await BattleWindow.S.ShowStartingTutorialHintsAsync(ct);
        taskManager.EnableHighliteFx = true;
        Fight.Begin();
        while (Model.Winner == null)
        {
            if (!taskManager.IsGameplayPaused)
            {
                Fight.MakeActions();
                if (TutorialMode == TutorialModeType.FirstBattle && Model.LocalPlayer.Creatures.Find(static x => x.CanUseUltimateAbility) is { } ready)
                    await BattleWindow.S.ShowAbilityReadyHintAsync(ready, ct);
            }

            await Frame.Next();
            ct.ThrowIfCancellationRequested();
        }

        CurrentStep = Model.Winner == BattleSide.LocalPlayer ? StepType.Win : StepType.Failed;
    }

    private Task EndAsync(bool isWin, CancellationToken ct)
    {
        Log.Log($">>>>>> Battle Finished. isWin={isWin}");

        // The rules hear of it at once: who closes the game now keeps what he has won.
        var desc = Desc!;
        bool isForgotten = hasEscaped && desc.BattleType is BattleType.Mission or BattleType.BossBattle;
        SettleStored(desc, isWin);
        var result = isForgotten ? null : ReportAsync(desc, isWin);

        // Nothing harms or holds the winners any more.
        Fight.Ultimates.EndAim();
        foreach (var pet in Model.AllPets)
            pet.StopAllRoutines();
        foreach (var creature in Model.AllCreatures)
        {
            creature.IsHighlited = false;
            creature.RemoveAllBuffs();
        }

        taskManager.TutorialPause = false;
        taskManager.StopAll();
        TutorialOverlay.S?.HideAllHints();
        return EndAsync(
            hasEscaped ? Task.CompletedTask : ShowEndAsync(isWin, ct),
            async () =>
            {
                BattleWindow.S.Owner.SetActive(false);
                return result != null && await ShowResultAsync(result, desc, isWin, isGameStart: false);
            },
            _ => DoExit());
    }

    private async Task ShowEndAsync(bool isWin, CancellationToken ct)
    {
        var winner = isWin ? Model.LocalPlayer : Model.EnemyPlayer;
        winner.CharacterView?.StartJumpAnimation();
        SoundManager.S?.PlayMusic(SoundManager.Music.None);
        if (isWin)
            cheer.Begin(winner, mainCamera);
        await Frame.Delay(cheerSeconds, ct);
        BattleWindow.S.ShowEndGameText(isWin);
        winner.CharacterView?.StartJumpAnimation();
        if (isWin)
            cheer.ThrowConfetti();

        await Frame.Delay(endTextSeconds, ct);
    }
}
