using System.Collections;
using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <content>What the steps show and wait for, and the things that they put on the map.</content>
public sealed partial class TutorialManager
{
    /// <summary>A new player sees the world before anybody speaks to him.</summary>
    private const float FirstLookSeconds = 1;

    private readonly LocKey catchMessage = new("Tutorial/catchMessage");
    private readonly LocKey catch2Message = new("Tutorial/catch2Message");
    private readonly LocKey chestOpeningMessage = new("Tutorial/chestOpeningMessage");
    private readonly bool showCatch1Mentor = true;
    private readonly bool showCatch2Mentor = true;
    private readonly bool showChestOpeningMentor = true;

    /// <summary>The two creatures, in their order.</summary>
    private readonly SceneObject tutorialCreatures;

    private readonly EntityPoint tutorialChest;

    /// <summary>Ids below zero are not of the rules' map.</summary>
    private int nextTutorialId = -1000;

    private ThingsOnMap? onMap;

    private static TutorialOverlay Overlay => TutorialOverlay.S;

    private static MainWindow? MapWindow => WindowManager.S.GetWindow<MainWindow>();

    private static bool IsLevelUpAhead =>
        Client.S.GameEventQueue.NextEventTypeIs<PlayerLevelUpEvent>() || WindowManager.S.IsTopWindow<NewLevelWindow>();

    /// <summary>The player looks at the map and at nothing on it.</summary>
    private static bool IsMapFree => MapPlaceManager.S is not { HasSelection: true }
        && TopPanelOverlay.S is { WindowMode: MainWindowModeType.Map } && WindowManager.S.IsTopWindow<MainWindow>();

    private EntityPoint[] Creatures => [.. tutorialCreatures.GetComponentsInChildren<EntityPoint>()];

    /// <summary>The creature that joins the player when he has caught the one he saw.</summary>
    public long GetActualCreatureId(long dataId) => Array.Find(Creatures, x => x.ViewDataRef == dataId)?.ActualDataRef ?? dataId;

    /// <summary>Puts the step's creature on the map, unless it stands there.</summary>
    public void UpdateCreatures()
    {
        int? index = CurrentStep switch
        {
            TutorialStep.StepStartupDialogShown => 0,
            TutorialStep.StepCreatureCatched1 => 1,
            _ => null,
        };
        if (!TutorialActive || onMap == null || onMap.Creature.IsAlive() || index == null)
            return;
        var point = Creatures[index.Value];
        onMap.Creature = MapPlaceManager.S.SpawnTutorialCreature(nextTutorialId--, point.ViewDataRef, point.PositionRef.Position);
    }

    /// <summary>The same for the chest.</summary>
    public void UpdateChest()
    {
        if (!TutorialActive || onMap == null || onMap.Chest.IsAlive() || CurrentStep != TutorialStep.StepNewLevelGained)
            return;
        onMap.Chest = MapPlaceManager.S.SpawnTutorialChest(nextTutorialId--, tutorialChest.ViewDataRef, tutorialChest.PositionRef.Position);
    }

    /// <summary>A step that fails is tried again: the player must not be left alone.</summary>
    private IEnumerator RunSteps()
    {
        yield return Wait.Seconds(0.1f);
        while (TutorialActive)
        {
            if (CurrentStep == TutorialStep.StepFinalDialogShown)
            {
                CompleteTutorialAsync().RunInParrallel(configureAwait: true);
                yield break;
            }

            if (GetStep() is not { } step)
                yield break;
            yield return this.StartThrowingCoroutine(step);
        }
    }

    private IEnumerator? GetStep() => CurrentStep switch
    {
        TutorialStep.StepStarted => Welcome(),
        TutorialStep.StepStartupDialogShown => CatchCreature(catchMessage, showCatch1Mentor, TutorialStep.StepCreatureCatched1),
        TutorialStep.StepCreatureCatched1 => CatchCreature(catch2Message, showCatch2Mentor, TutorialStep.StepCreatureCatched2),
        TutorialStep.StepCreatureCatched2 => SeeNewLevel(),
        TutorialStep.StepNewLevelGained => OpenChest(),
        TutorialStep.StepChestOpened => SayFarewell(),
        _ => null,
    };

    private static IEnumerator Welcome()
    {
        yield return Wait.While(static () => MapWindow is not { GameFullyLoaded: true } || EntryPoint.S.IsAlive());
        yield return Wait.Seconds(FirstLookSeconds);
        ShowBanner(BannerWindow.BannerType.StartingGame);
        yield return null;
        AnalyticsController.TrackEvent(MetricaKeys.tutStartingTextViewed);
        CurrentStep = TutorialStep.StepStartupDialogShown;
    }

    private static void ShowBanner(BannerWindow.BannerType type, Action? onClosed = null) =>
        WindowManager.S.PushWindow<BannerWindow>(new BannerWindow.WindowArgs { Type = type, OnClosed = onClosed });

    /// <summary>
    /// Leads the player to a creature and goes with him into the catch. His return to the map begins the steps anew, so a catch is counted by
    /// its result.
    /// </summary>
    private IEnumerator CatchCreature(LocKey message, bool showMentor, TutorialStep next)
    {
        bool isFirst = IsFirstCatch;
        yield return Wait.Seconds(0.1f);
        var things = onMap = new ThingsOnMap();
        UpdateCreatures();
        yield return Wait.While(() => !things.Creature.IsAlive());
        MapEnvironmentController.S.RotateCameraToPoint(things.Creature!.Node.Position);
        Log.Log("Wait for catching");
        yield return null;
        while (MapWindow != null && onMap != null)
        {
            ShowOnFreeMap(message, showMentor);
            yield return null;
        }

        Log.Log("Wait for catching will be started");
        yield return Wait.Until(static () => CatchManager.S is { CurrentStep: CatchManager.StepType.Catch });
        yield return GuideCatch(isFirst);
        onMap = null;
        CurrentStep = next;
    }

    private IEnumerator SeeNewLevel()
    {
        yield return Wait.Seconds(0.2f);
        yield return Wait.While(static () => IsLevelUpAhead);
        onMap = null;
        CurrentStep = TutorialStep.StepNewLevelGained;
    }

    private IEnumerator OpenChest()
    {
        var things = onMap = new ThingsOnMap();
        UpdateChest();
        yield return Wait.While(() => !things.Chest.IsAlive());
        MapEnvironmentController.S.RotateCameraToPoint(things.Chest!.Node.Position);
        while (!things.IsChestOpened && MapWindow != null)
        {
            ShowOnFreeMap(chestOpeningMessage, showChestOpeningMentor);
            yield return null;
        }

        if (things.Chest.IsAlive())
            MapPlaceManager.S?.DestroyTutorialChest(things.Chest);
        onMap = null;
        CurrentStep = TutorialStep.StepChestOpened;
    }

    private static IEnumerator SayFarewell()
    {
        MapWindow?.HideMapLoadingBanner();
        bool isClosed = false;
        ShowBanner(BannerWindow.BannerType.TutorialEnd, () => isClosed = true);
        yield return Wait.Until(() => isClosed);
        CurrentStep = TutorialStep.StepFinalDialogShown;
    }

    private static void ShowOnFreeMap(LocKey message, bool showMentor)
    {
        if (!IsMapFree)
            Overlay.CloseMessage();
        else if (!Overlay.IsMessageVisible)
            Say(message, showMentor);
    }

    private static void Say(LocKey message, bool showMentor = false) =>
        Overlay.ShowTutorialMessage(message, TutorialOverlay.MessageType.StaticPopup, showMentor);

    private sealed class ThingsOnMap
    {
        public CreatureMapView? Creature { get; set; }

        public ChestMapView? Chest { get; set; }

        public bool IsChestOpened { get; set; }
    }
}
