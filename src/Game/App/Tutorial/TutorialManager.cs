using LibCore.Running;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>
/// The first steps of a new player: a welcome, two creatures, a level, a chest, a farewell. How far he is stands in his profile alone, so each
/// return to the map goes on from there. Until they are over, much of the game stays hidden.
/// </summary>
public sealed partial class TutorialManager : Singleton<TutorialManager>
{
    /// <summary>Whom a player is who has not chosen.</summary>
    private const long UsualCharacter = 401;

    private static readonly LogCat Log = new("Tutorial");
    private static readonly PerGame<bool> CompletedThisSession = new(() => false);

    private bool isInited;

    /// <summary>The player has just learned all this: nothing is sold to him yet.</summary>
    public static bool WasTutorialCompletedThisSession => CompletedThisSession.Value;

    /// <summary>A player who is not known yet counts as a new one.</summary>
    public static bool TutorialActive => !TutorialCompleted;

    /// <summary>A scene that was opened on its own has no tutorial.</summary>
    public static bool TutorialCompleted => GameManager.S is { StartedFromInit: false } || CurrentStep == TutorialStep.Completed;

    public static TutorialStep CurrentStep
    {
        get => ClientProfile.S?.Tutorial.TutorialStep ?? TutorialStep.NotStarted;
        set
        {
            if (value == CurrentStep)
                return;
            Log.Log($"CurrentStep {CurrentStep}->{value}");
            Client.S.Profile.SetTutorialStep(value);
        }
    }

    /// <summary>The player has yet to catch his first creature.</summary>
    public static bool IsFirstCatch => CurrentStep == TutorialStep.StepStartupDialogShown;

    /// <summary>After the welcome there is something to show beside the map.</summary>
    public static bool CanShowUI => TutorialCompleted || CurrentStep > TutorialStep.StepStarted;

    public static bool EnableGyroByTutorial => false;

    /// <summary>
    /// Makes the player somebody who has done all this, has a character and knows what one is told first. For scripts that want the free map: they
    /// call it before the map comes.
    /// </summary>
    public static async Task SkipAsync()
    {
        CurrentStep = TutorialStep.Completed;
        if (ClientProfile.S.Base.CharacterDataRef == null)
            await Client.S.Profile.SetNicknameAndGenderAsync(new SetNicknameAndGenderReq { CharacterDataRef = UsualCharacter });
        (TutorialHintType.NewCharacterConfig | TutorialHintType.ChangePlayerName | TutorialHintType.SlideToLookAroundHint | TutorialHintType.MapCollection)
            .MakeCompleted();
        (TutorialHintType2.ForChangingCharacterHint | TutorialHintType2.InventoryButtonHint).MakeCompleted();
    }

    /// <summary>The map's scene is there.</summary>
    public void InitTutorialState()
    {
        if (isInited)
            return;
        isInited = true;
        if (CurrentStep == TutorialStep.NotStarted)
        {
            CurrentStep = TutorialStep.StepStarted;
            AnalyticsController.TrackEvent(MetricaKeys.tutBegin);
        }

        TopPanelOverlay.S?.SetActiveButton(MainWindowModeType.Map);
        Log.Log($"InitTutorial: TutorialActive={TutorialActive} CurrentStep={CurrentStep}");
    }

    /// <summary>The map can be seen: the next step may begin.</summary>
    public void ReportLoadCompleted()
    {
        Log.Log("ReportLoadCompleted");
        EndSteps();
        SoftTutorialHints.S.AutoHintsEnabled = TutorialCompleted;
        if (TutorialActive)
            this.StartThrowingCoroutine(RunSteps());
        else
            MapPlaceManager.S?.LookAtFirstBoss();
    }

    /// <summary>Ends the step that runs; the map is about to come.</summary>
    public void Stop()
    {
        Log.Log("Stop");
        EndSteps();
    }

    /// <summary>What the step has put on the map goes with it.</summary>
    public void OnBeforeMapUnloaded()
    {
        onMap = null;
        if (WindowManager.S != null)
            TutorialOverlay.S?.CloseMessage();
    }

    /// <summary>A creature has been caught. One that got away comes again.</summary>
    public void OnCreatureCaptured(CreatureParams p)
    {
        if (!TutorialActive)
            return;
        CurrentStep = CurrentStep == TutorialStep.StepCreatureCatched1 ? TutorialStep.StepCreatureCatched2 : TutorialStep.StepCreatureCatched1;
        Log.Log($"Creature catched: {p}, CurrentStep={CurrentStep}");
    }

    /// <summary>The chest is open: whatever happens now, it is not given twice.</summary>
    public void ProcessChestOpening() => CurrentStep = TutorialStep.StepChestOpened;

    /// <summary>The player has seen what was in the chest.</summary>
    public void OnChestOpening()
    {
        if (!TutorialActive)
            return;
        Log.Log("Chest is opened");
        onMap?.IsChestOpened = true;
    }

    /// <summary>Ends the tutorial wherever it is.</summary>
    public void ForceCompleteTutorial()
    {
        if (TutorialActive)
            CompleteTutorialAsync().RunInParrallel(configureAwait: true);
    }

    /// <summary>Opens the whole game to the player: his own streets come in place of the tutorial's.</summary>
    public async Task CompleteTutorialAsync()
    {
        StopAllRoutines();
        Log.Log("COMPLETED");
        SoftTutorialHints.S.AutoHintsEnabled = false;
        CompletedThisSession.Value = true;
        CurrentStep = TutorialStep.Completed;
        try
        {
            AnalyticsController.TrackEvent(TrackTutorialMode.ForceTutorialGroup, MetricaKeys.tutEnd);
            await ProgressIndicator.BeginLoadAsync();
            await Client.S.Profile.ForceSaveProfileAsync();
        }
        finally
        {
            // Nobody can walk on the tutorial's map any more.
            await StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc
            {
                FaderType = LoadingOverlay.FullscreenType.AfterTutorial,
                WindowMode = MainWindowModeType.Map,
                ForceReloadScene = true,
            });
        }

        await ProgressIndicator.EndLoadAsync();
    }

    /// <summary>Tells a player who only taps on the ground that the map follows his own steps.</summary>
    public async Task TryShowClickMessageAsync()
    {
        AnalyticsController.TrackEvent(MetricaKeys.clicksOnMapHint);
        const TutorialHintType hint = TutorialHintType.NeedToMoveInRealWorldHint;
        bool isKnown = hint.IsCompleted();
        var text = isKnown ? LocKeys.needToMoveInRealWorldRegularHint : LocKeys.needToMoveInRealWorldHint;
        await TutorialOverlay.S.ShowTutorialMessageAndWait(text, TutorialOverlay.MessageType.TransparentDialog, showMentor: false).ToTask();
        if (!isKnown)
            hint.MakeCompleted();
    }

    private void EndSteps()
    {
        onMap = null;
        StopAllRoutines();
    }
}
