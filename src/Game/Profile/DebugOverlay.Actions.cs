using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <content>What acts on the game itself.</content>
public sealed partial class DebugOverlay
{
    private const int MinutesPerDay = 1440;
    private const int MinutesPerHour = 60;
    private const float FakeStepShare = 0.8f;

    private static readonly LogCat Log = new("UI");

    /// <summary>Of a simulated walk.</summary>
    private readonly float stepSizeInMeters = 10;

    private bool isInterfaceHidden;

    public void Cheat_ResetProfile() => ResetProfileAsync().RunInParrallel(configureAwait: true);

    public void Cheat_ResetMap() => ResetMapAsync().RunInParrallel(configureAwait: true);

    public void Debug_Change_AltProfileVariantIndex() =>
        ChangeProfileVariantAsync(edAltProfileVariantIndex.Value.Length == 0 ? 0 : Read(edAltProfileVariantIndex)).RunInParrallel(configureAwait: true);

    public void Debug_Toggle_ProfileUploadToServerDisabling() => GlobalSettings.S.SystemDataProvider.ForbidProfileUpload = !GlobalSettings.S.SystemDataProvider.ForbidProfileUpload;

    public void Cheat_SkipTutorial() => TutorialManager.S.ForceCompleteTutorial();

    public void Cheat_SpawnCreature() => MapPlaceManager.S?.Debug_SpawnCreature(Read(edId));

    public void SetDay() => Cheat_SetColors(Map3D.ColorModeType.ForceDay);

    public void SetNight() => Cheat_SetColors(Map3D.ColorModeType.ForceNight);

    public void SetHour() => Cheat_SetColors(Map3D.ColorModeType.Auto);

    public void SetDusk() => Cheat_SetColors(Map3D.ColorModeType.Dusk);

    public void ToggleQuadsVisualization() => MapPlaceManager.DebugVisualizeQuads = !MapPlaceManager.DebugVisualizeQuads;

    /// <summary>Hides all that is drawn over the world but this overlay, which brings it back.</summary>
    public void Cheat_ToggleUI()
    {
        isInterfaceHidden = !isInterfaceHidden;
        var others = Node.Parent!.Children.Where(x => x != Node).Append(WindowManager.S.UIRoot);
        foreach (var part in others.Select(x => x.Owner.GetComponent<Control>()))
            part?.Alpha = isInterfaceHidden ? 0 : 1;
    }

    public void Cheat_Win()
    {
        CatchManager.S?.Cheat_Win();
        BattleManager.S?.Cheat_Win();
    }

    public void Cheat_Lose()
    {
        CatchManager.S?.Cheat_Lose();
        BattleManager.S?.Cheat_Lose();
    }

    public void FakeGPSNavigation_Up() => MoveGPSEmulation(0, FakeStepShare);

    public void FakeGPSNavigation_Down() => MoveGPSEmulation(0, -FakeStepShare);

    public void FakeGPSNavigation_Left() => MoveGPSEmulation(-FakeStepShare, 0);

    public void FakeGPSNavigation_Right() => MoveGPSEmulation(FakeStepShare, 0);

    public void FindGPS() => FakeGPSNavigation_GPSStatus(LocationManager.ServiceStatus.Found);

    public void LoseGPS() => FakeGPSNavigation_GPSStatus(LocationManager.ServiceStatus.Weak);

    public void DisableGPS() => FakeGPSNavigation_GPSStatus(LocationManager.ServiceStatus.Disabled);

    public void DenyGPS() => FakeGPSNavigation_GPSStatus(LocationManager.ServiceStatus.NoPermissions);

    public void StartGPS() => FakeGPSNavigation_GPSStatus(LocationManager.ServiceStatus.Initializing);

    public void SetRandomGPSPositionAsInitial() => MapLocationController.S?.SetRandomGPSPositionAsInitial();

    public void Time_Change_Days() => Time_Change(Read(edDays) * MinutesPerDay);

    public void Time_Change_Hours() => Time_Change(Read(edHours) * MinutesPerHour);

    public void Debug_DisconnectFromServer() => Client.S.Lobby.Disconnect();

    public void Cheat_CloseWindow()
    {
        TutorialHintType.NewCharacterConfig.MakeCompleted();
        switch (WindowManager.S.GetTopWindow<BaseWindow>())
        {
            case PopupWindow popup:
                popup.ClosePopupWindow();
                break;
            case { } window:
                WindowManager.S.PopWindow(window);
                break;
        }
    }

    public void QuitGame() => GameManager.Quit();

    /// <summary>Moves the game's clock from where it is; 0 brings it back to the device's time.</summary>
    private static void Time_Change(int minutes)
    {
        Log.Log($"Changing time by {minutes} minutes");
        if (minutes == 0)
            GameplayTime.CancelDebugOverrideTime();
        else
            GameplayTime.SetDebugOverrideTime(GameplayTime.UtcTicks + minutes * TimeSpan.TicksPerMinute);
    }

    private static void FakeGPSNavigation_GPSStatus(LocationManager.ServiceStatus status) => MapLocationController.S?.Debug_SetStatus(status);

    private static void Cheat_SetColors(Map3D.ColorModeType mode) => Map3D.S?.ColorMode = mode;

    private static async Task ResetProfileAsync()
    {
        AnalyticsController.ClearLocalData();
        await SendAsync("reset-local-profile");
        ClientSettings.ClearAll();
        ClientSettings.ProfileSelectWindowShown.Value = true;
        await Client.S.Profile.ForceSaveProfileAsync();
        await DialogOverlay.S.ShowModalDialogAsync("Achtunk!", "Сброс профиля требует перезагрузки приложения!", LocKeys.ui_btExit);
        Engine.Current.Preferences.DeleteAll();
        GameManager.Quit();
    }

    private static async Task ResetMapAsync()
    {
        MapPlaceManager.S.ResetAllStart();
        await SendAsync("reset-local-map");
        MapPlaceManager.S.ResetAllFinish();
        if (MapLocationController.S?.ActualPosition is { } here)
            Client.S.Profile.LoadQuadsForLocation(here.ToServer());
    }

    /// <summary>The next start plays as somebody else.</summary>
    private static async Task ChangeProfileVariantAsync(int index)
    {
        AnalyticsController.ClearLocalData();
        await SendAsync("reset-local-profile");
        ClientSettings.ClearAll();
        Engine.Current.Preferences.DeleteAll();
        GlobalSettings.S.SystemDataProvider.AltProfileIndex = index;
        Client.S.Profile.RemoveSavedProfiles();
        GameManager.Quit();
    }

    private void MoveGPSEmulation(float east, float north) => MapLocationController.S?.DebugMoveMeters(stepSizeInMeters * east, stepSizeInMeters * north);
}
