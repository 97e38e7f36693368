using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>
/// Runs a battle: both teams arrive, fight by themselves while the player aims their ultimate abilities, and the one end is reported and leads
/// back to the map whatever happens.
/// </summary>
public sealed partial class BattleManager : OutcomeScene<BattleManager, BattleManager.StepType>
{
    private static readonly LogCat Log = new("Battle");

    private readonly Camera mainCamera;
    private readonly BattleTaskManager taskManager;
    private readonly BattleCheer cheer;
    private readonly DissolveMeshFx? killFxPrefab;

    /// <summary>How much brighter those are whom an ultimate ability concerns.</summary>
    private readonly float ultimateHLightPower = 1.15f;

    public BattleManager()
        : base(Log)
    {
    }

    public enum StepType
    {
        NotInit = 0,
        Startup = 1,
        Battle = 2,
        Win = 3,
        Failed = 4,
    }

    /// <summary>Which of his first battles the player fights.</summary>
    public enum TutorialModeType
    {
        None = 0,

        /// <summary>He is shown whom he has; an ultimate ability finds its target alone.</summary>
        FirstBattle = 1,

        /// <summary>He learns to aim.</summary>
        SecondBattle = 2,
    }

    [NotCopied]
    public Fight Fight { get; private set; }

    public BattleInstance Model => Fight.Model;

    public BattleDesc? Desc { get; private set; }

    public TutorialModeType TutorialMode { get; private set; }

    public Camera MainCamera => mainCamera;

    public BattleTaskManager TaskManager => taskManager;

    protected override StepType LostStep => StepType.Failed;

    private static ClientProfileController Profile => Client.S.Profile;

    public void Play(BattleDesc desc)
    {
        SoundManager.S?.PlayMusic(SoundManager.Music.Battle);
        Desc = desc;
        Fight = new Fight(taskManager, new BattleFx(killFxPrefab, ultimateHLightPower));
        PrepareTutorial();
        BattleWindow.S.Init(desc);
        SpawnPeople();

        // Whoever ends the game now has lost.
        if (IsStored(desc.BattleType))
        {
            ClientSettings.GladiatorArenaForfeitRewardAutomatically.Value = false;
            ClientSettings.ActiveBattle.Value = desc;
        }

        CurrentStep = StepType.Startup;
        ReportStart();
    }

    /// <summary>The player gives up, which loses the battle. One that is decided already stays as it is.</summary>
    public void EscapeFromBattle()
    {
        if (IsDecided)
            return;
        if (Desc!.BattleType != BattleType.Debug)
            AnalyticsController.TrackEvent(MetricaKeys.escapeFromBattle, DescribePowers(Desc));
        hasEscaped = true;
        CurrentStep = StepType.Failed;
    }

    public void Cheat_Win() => KillAll(Model.EnemyPlayer);

    public void Cheat_Lose() => KillAll(Model.LocalPlayer);

    protected override bool IsFinal(StepType step) => step is StepType.Win or StepType.Failed;

    protected override void OnCreate()
    {
        base.OnCreate();
        taskManager.OnHighliteEffectChanged += static isGrey =>
        {
            GreyWorld.Fade(isGrey);
            SoundManager.S?.StepMusicBack(isGrey);
        };
        WindowManager.S?.ScreenBlurEnabled = false;
    }

    protected override void OnDestroy()
    {
        GreyWorld.End();
        SoundManager.S?.StepMusicBack(isBehind: false);
        WindowManager.S?.ScreenBlurEnabled = true;
        base.OnDestroy();
    }

    protected override Task RunStepAsync(StepType step, CancellationToken ct) => step switch
    {
        StepType.Startup => StartUpAsync(ct),
        StepType.Battle => FightAsync(ct),
        StepType.Win => EndAsync(isWin: true, ct),
        StepType.Failed => EndAsync(isWin: false, ct),
        _ => Task.CompletedTask,
    };

    private static void KillAll(BattlePlayer team)
    {
        foreach (var creature in team.Creatures.ToArray())
            creature.InstantKill();
    }

    /// <summary>Two battles teach; in others nobody waits for ever.</summary>
    private void PrepareTutorial()
    {
        TutorialMode = Desc!.BattleType == BattleType.Debug ? TutorialModeType.None
            : !TutorialHintType.HintsInBattle.IsCompleted() ? TutorialModeType.FirstBattle
            : !TutorialHintType.AbilityTargetInBattle.IsCompleted() ? TutorialModeType.SecondBattle
            : TutorialModeType.None;
        if (TutorialMode == TutorialModeType.FirstBattle)
            TutorialHintType.HintsInBattle.MakeCompleted();
        UltimateTarget.S.AutoattackWaitPeriod = TutorialMode switch
        {
            TutorialModeType.FirstBattle => 0,
            TutorialModeType.SecondBattle => -1,
            _ => GlobalSettings.S.BattleParameters.autoattackWaitPeriod,
        };
        Log.Log($"UltimateTarget.AutoattackWaitPeriod={UltimateTarget.S.AutoattackWaitPeriod}");
    }
}
