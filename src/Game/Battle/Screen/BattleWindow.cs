using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>The screen of a battle: who fights whom, the panels of the player's fighters, and the bars over everybody's head.</summary>
public sealed partial class BattleWindow : Singleton<BattleWindow>
{
    private const float RibbonSeconds = 0.25f;

    private readonly BattleCreaturePanel creaturePrefab;
    private readonly Node pCreaturesRoot;
    private readonly SceneObject btExit;
    private readonly Node pWait;
    private readonly RectNode pBarRoot;
    private readonly HpBar barEnemyPrefab;
    private readonly HpBar barPlayerPrefab;
    private readonly RectNode pNumbersRoot;
    private readonly TextFadeAnimator lbEndGame;
    private readonly AudioClip soundSuccess;
    private readonly AudioClip soundFailed;
    private readonly AudioClip? soundCaption;
    private readonly Node pUltimate;
    private readonly Text lbUltimate;
    private readonly SlidingPanel pTopPanel;
    private readonly SlidingPanel pBottomPanel;

    [NotCopied]
    private readonly List<BattleCreaturePanel> creaturePanels = new(3);

    public HpBar CreateHpBar(BattleSide side) => (side == BattleSide.Enemy ? barEnemyPrefab : barPlayerPrefab).Instantiate(pBarRoot);

    /// <summary>The words before the first blow.</summary>
    public async Task AnimateStartupAsync()
    {
        foreach (var caption in pWait.Owner.GetComponentsInChildren<TextFadeAnimator>(includeInactive: true))
            await caption.PlayAndWaitAsync(soundCaption);
    }

    public void ShowEndGameText(bool isPlayerWinner)
    {
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, isPlayerWinner ? soundSuccess : soundFailed);
        lbEndGame.Play([Localizer.Get(isPlayerWinner ? LocKeys.battleWinText : LocKeys.defeatText)]);
    }

    /// <summary>Names the ability that strikes now, for as long as the fight stands still for it.</summary>
    public void ShowUltimate(string? name)
    {
        pUltimate.Owner.SetActive(name != null);
        if (name == null)
            return;
        lbUltimate.Value = name;
        pUltimate.SetLocalScale(0);
        pUltimate.ScaleTo(1, RibbonSeconds).Eased(Ease.OutBack).Unscaled();
    }

    public void OnExit() => DoExitAsync().RunInParrallel(configureAwait: true);

    public void OnSettingsClick() => WindowManager.S.PushWindowOnce<SettingsWindow>(
        new SettingsWindow.WindowArgs { ShowARButton = false, DisableCatchButton = true });

    protected override void OnStart()
    {
        creaturePrefab.Owner.SetActive(false);
        FlyingNumbers.S.Root = pNumbersRoot;
        BattleManager.S.OnCurrentStepChanged += S_OnCurrentStepChanged;
        S_OnCurrentStepChanged();
    }

    protected override void OnDestroy()
    {
        if (BattleManager.S is { } battle)
            battle.OnCurrentStepChanged -= S_OnCurrentStepChanged;
        base.OnDestroy();
    }

    private void S_OnCurrentStepChanged()
    {
        var battle = BattleManager.S;
        if (battle.IsDecided)
            SlidePanels(isShown: false);
        if (battle.CurrentStep != BattleManager.StepType.Battle)
            return;
        foreach (var creature in battle.Model.LocalPlayer.Creatures.OrderBy(static x => x.Place!.uiIndex))
        {
            var panel = creaturePrefab.Instantiate(pCreaturesRoot);
            panel.Owner.SetActive(true);
            panel.SetCreature(creature);
            creaturePanels.Add(panel);
        }

        btExit.SetActive(true);
        SlidePanels(isShown: true);
    }

    private void SlidePanels(bool isShown) => pTopPanel.IsShown = pBottomPanel.IsShown = isShown;

    /// <summary>Leaving loses the battle, so the player is asked. Once it is decided there is nothing to leave any more.</summary>
    private async Task DoExitAsync()
    {
        if (BattleManager.S is not { IsDecided: false })
            return;
        var answer = await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgCommonWarning, LocKeys.getOutFightInfo, LocKeys.ui_btNO, LocKeys.ui_btYES);
        if (answer == DialogResultType.SecondButton)
            BattleManager.S?.EscapeFromBattle();
    }
}
