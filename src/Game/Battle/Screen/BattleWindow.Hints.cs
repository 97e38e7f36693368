using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.UI.Core.TutorialOverlay;

namespace OrvikClient.Battle;

/// <content>What a new player is told, and whom an aimed ability wants.</content>
public sealed partial class BattleWindow
{
    private readonly SceneObject pTutorial;
    private readonly LocKey tutorialPlayerText;
    private readonly LocKey tutorialEnemyText;
    private readonly LocKey tutorialAbilityText;
    private readonly LocKey tutorialTargetPlayerText;
    private readonly LocKey tutorialTargetEnemyText;
    private readonly LocKey hintSelectTargetText;
    private readonly RectNode tutorialPlayer;
    private readonly RectNode tutorialEnemy;
    private readonly RectNode tutorialPlayerTarget;
    private readonly RectNode tutorialEnemyTarget;

    private static BattleTaskManager Tasks => BattleManager.S.TaskManager;

    /// <summary>Shows the player both teams; the fight waits until he presses anywhere.</summary>
    public async Task ShowStartingTutorialHintsAsync(CancellationToken ct)
    {
        Tasks.TutorialPause = true;
        pTutorial.SetActive(true);
        TutorialOverlay.S.ShowHintFor(tutorialPlayer, Localizer.Get(tutorialPlayerText), HintSide.Bottom);

        // On a broad screen the teams stand side by side, and above the enemies is their name.
        var enemySide = Owner.GetCanvas() is { IsBroad: true } ? HintSide.Bottom : HintSide.Top;
        TutorialOverlay.S.ShowHintFor(tutorialEnemy, Localizer.Get(tutorialEnemyText), enemySide);
        while (!Engine.Input.WasButtonPressed(0))
            await NextAsync(ct);
        TutorialOverlay.S.HideAllHints();
        pTutorial.SetActive(false);
        Tasks.TutorialPause = false;
    }

    /// <summary>The first ability that is ready: the fight and the hint wait until its panel is pressed.</summary>
    public async Task ShowAbilityReadyHintAsync(BattleCreature creature, CancellationToken ct)
    {
        if (creaturePanels.Find(x => x.Creature == creature) is not { } panel)
            return;
        Tasks.TutorialPause = creature.IsHighlited = true;
        while (creature.IsUltimateCharged && UltimateTarget.S.OwnerCreature == null)
        {
            KeepHint(panel, Localizer.Get(tutorialAbilityText), HintSide.Top);
            await NextAsync(ct);
        }

        TutorialOverlay.S.HideAllHints();
        Tasks.TutorialPause = creature.IsHighlited = false;
    }

    /// <summary>What is aimed, and at whom; it stays until that is decided.</summary>
    public void ShowAimingHint(BattleCreature creature)
    {
        if (UltimateTarget.S.OwnerCreature == null)
            return;
        bool isAtEnemies = UltimateTarget.S.TutorialIsEnemySide;
        bool isLesson = BattleManager.S.TutorialMode == BattleManager.TutorialModeType.SecondBattle;
        string text = isLesson
            ? Localizer.Get(isAtEnemies ? tutorialTargetEnemyText : tutorialTargetPlayerText)
            : $"{creature.UltimateAbility!.Data.LocName}.\n{Localizer.Get(hintSelectTargetText)}";

        // Beside those who can be chosen, never over them.
        ShowAimingHintAsync(creature, isAtEnemies ? tutorialPlayerTarget : tutorialEnemyTarget, text, isLesson).RunInParrallel(configureAwait: true);
    }

    /// <summary>Any press hides hints. This one comes back, but never over a window or a question.</summary>
    private static void KeepHint(Component place, string text, HintSide side)
    {
        if (!TutorialOverlay.S.HasHintsVisible && !WindowManager.S.HasWindows && !DialogOverlay.S.IsDialogVisible)
            TutorialOverlay.S.ShowHintFor(place, text, side);
    }

    private static async Task NextAsync(CancellationToken ct)
    {
        await Frame.Next();
        ct.ThrowIfCancellationRequested();
    }

    private static async Task ShowAimingHintAsync(BattleCreature creature, RectNode place, string text, bool isLesson)
    {
        while (UltimateTarget.S?.OwnerCreature == creature)
        {
            KeepHint(place, text, HintSide.Bottom_ArrowDown);
            await Frame.Next();
        }

        if (isLesson)
            TutorialHintType.AbilityTargetInBattle.MakeCompleted();
        TutorialOverlay.S.HideAllHints();
    }
}
