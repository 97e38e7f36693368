using OrvikClient.Battle;
using OrvikClient.Catching;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using static OrvikClient.UI.Core.LoadingOverlay;

namespace OrvikClient.App;

/// <content>The ways between map, catches and battles.</content>
public sealed partial class StateManager
{
    private const string MapScene = "Game";

    /// <summary>At the start the world stands in the profile only.</summary>
    private static MapLayerType CurrentLayer => MapLocationController.S?.MapLayer ?? ClientProfile.S.CurrentWorld;

    public Task SwitchToGlobalMapAsync(GlobalMapDesc globalMapDesc) => SwitchStateAsync(GameState.GlobalMap, () => GoToGlobalMapAsync(globalMapDesc));

    public Task SwitchToCreatureCatchAsync(CatchDesc desc) => SwitchStateAsync(GameState.Catch, async () =>
    {
        await UnloadGlobalMapAsync(FullscreenType.Catching);
        await LoadCreatureCatchSceneAsync(desc);
        await LoadingOverlay.S.HideLoadingScreenAsync(animated: true);
    });

    /// <summary>Another try, from within the catch.</summary>
    public Task ReplayCreatureCatchAsync(CatchDesc desc) => SwitchStateAsync(GameState.Catch, async () =>
    {
        SoundManager.S.PlayMusic(SoundManager.Music.None);
        await LoadingOverlay.S.ShowLoadingScreenAsync(animated: true, FullscreenType.Catching, CurrentLayer);
        await LoadCreatureCatchSceneAsync(desc);
        await LoadingOverlay.S.HideLoadingScreenAsync(animated: true);
        TopPanelOverlay.S?.ReportLoadCompleted();
    });

    /// <summary>Whether there can be such a battle; if not, the player is told. Whoever takes something for a battle asks first.</summary>
    public static async Task<bool> CanBattleAsync(BattleDesc battleDesc)
    {
        if (BattleTeamPlacer.CanFight(battleDesc))
            return true;
        Log.LogError($"Nobody to fight in {battleDesc}");
        await GameManager.TellAsync("Battle/CannotBegin", "");
        return false;
    }

    /// <summary>A side without anybody who can fight gets no battle, and the map stays.</summary>
    public async Task SwitchToBattleAsync(BattleDesc battleDesc)
    {
        if (!await CanBattleAsync(battleDesc))
            return;
        await SwitchStateAsync(GameState.Battle, async () =>
        {
            await UnloadGlobalMapAsync(FullscreenType.Battle);
            bool isInRing = battleDesc.BattleType == BattleType.GladiatorArena && !TutorialManager.TutorialActive;
            using (DebugTimer.Begin("Battle: Load"))
                await LoadSceneAsync(forceReloadScene: true, isInRing ? "BattleArena01" : "BattleArena06");
            await LoadingOverlay.S.HideLoadingScreenAsync(animated: true);
            BattleManager.S.Play(battleDesc);
        });
    }

    private static async Task UnloadGlobalMapAsync(FullscreenType fullscreenType)
    {
        SoundManager.S.PlayMusic(SoundManager.Music.None);
        MapPlaceManager.S?.StopAll();
        SoftTutorialHints.S?.AutoHintsEnabled = false;
        await LoadingOverlay.S.ShowLoadingScreenAsync(animated: true, fullscreenType, CurrentLayer);
        MapEnvironmentController.S?.SaveCameraAngle();
        ShowMap(false);
        WindowManager.S.PopAllWindows();
        WindowManager.S.RemoveWindow<MainWindow>();
    }

    private static void ShowMap(bool isShown)
    {
        MapLocationController.S?.LocationUpdateEnabled = isShown;
        Map3D.S?.MapDisplayEnabled = isShown;
    }

    private async Task GoToGlobalMapAsync(GlobalMapDesc desc)
    {
        // The first time the game's own loading screen covers everything.
        bool isStart = EntryPoint.S != null;
        SoundManager.S.PlayMusic(SoundManager.Music.None);
        await ProgressIndicator.StepAsync(5, "Map: begin");
        if (!isStart)
            await CoverAsync(desc);
        TutorialManager.S?.Stop();
        await ProgressIndicator.StepAsync(5, "Map: covered");
        WindowManager.S.RemoveWindow<MainWindow>();
        if (desc.ForceReloadScene)
        {
            ShowMap(false);
            await ReconnectAsync();
        }

        MapPlaceManager.DisableMapObjectsSpawn = true;

        // It may be the map's own scene that has failed.
        using (DebugTimer.Begin("Game: Load"))
            await LoadSceneAsync(isReturning || desc.ForceReloadScene || desc.SetMapLayer != null, MapScene);
        await ProgressIndicator.StepAsync(5, "Map: scene");
        TutorialManager.S?.InitTutorialState();
        if (desc.SetMapLayer is { } layer && layer != CurrentLayer)
        {
            Log.Log($"SET MapLayer={layer}");
            await Client.S.Profile.ChangeMapLayerAsync(layer);
            MapLocationController.S?.MapLayer = layer;
        }

        MapPlaceManager.DisableMapObjectsSpawn = false;
        MapLocationController.S?.UpdateMapMode();
        var window = await WindowManager.S.PushWindowAndWaitToShownAsync<MainWindow>(new MainWindow.WindowArgs { GlobalMapDesc = desc });
        if (!window.IsVisible)
            throw new InvalidOperationException("The map's window could not be shown; the log says why");
        await ProgressIndicator.StepAsync(5, "Map: main window");
        SoundManager.S.PlayMusic(SoundManager.Music.Menu);
        await ProgressIndicator.StepAsync(10, "Map: music");
        ShowMap(true);
        if (!isStart)
            await Map3D.WaitForTownAsync();
        if (!desc.DoNotHideLoadingOverlay)
            await LoadingOverlay.S.HideLoadingScreenAsync(animated: true);
        await ProgressIndicator.StepAsync(5, "Map: shown");
        if (desc.RequestedSpecialOffer is { } offer && SpecialOffersController.S is { } offers)
            await offers.ShowOfferAsync(offer);
        if (!isStart)
            WindowManager.S.GetWindow<MainWindow>()?.ReportLoadCompleted();
        TutorialManager.S?.ReportLoadCompleted();
        TopPanelOverlay.S?.ReportLoadCompleted();
    }

    private static async Task CoverAsync(GlobalMapDesc desc)
    {
        bool isGround = (desc.SetMapLayer ?? CurrentLayer) == MapLayerType.Ground;
        if (!isGround)
            desc.FaderType = FullscreenType.DuskWorld;
        await LoadingOverlay.S.ShowLoadingScreenAsync(animated: true, desc.FaderType, isGround ? MapLayerType.Ground : MapLayerType.StoneWorld);
        await NetworkOverlay.S.HideConnectionWaitingAsync(animated: true);
    }

    private async Task LoadCreatureCatchSceneAsync(CatchDesc desc)
    {
        bool isMeadow = TutorialManager.TutorialActive || desc.cType == CatchType.Mission || CurrentLayer == MapLayerType.Ground;
        using (DebugTimer.Begin("Catch: Load"))
            await LoadSceneAsync(forceReloadScene: true, isMeadow ? "CatchArena01" : "CatchArena04");
        CatchManager.S.Play(desc);
    }
}
