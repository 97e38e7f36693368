using OrvikClient.Battle;
using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>
/// Sound, language, beauty, and how one aims while catching. Most of it holds at once; controls and beauty are applied when the window goes.
/// A catch or a battle stands still behind it.
/// </summary>
public sealed partial class SettingsWindow : PopupWindow
{
    private readonly UIButtonTab tabMain;
    private readonly UIButtonTab tabAdvanced;
    private readonly SceneObject pMainSettings;
    private readonly SceneObject pAdvancedSettings;
    private readonly UIButtonTab btMusic;
    private readonly UIButtonTab btSound;
    private readonly SceneObject btRate;
    private readonly SceneObject btSupport;
    private readonly Text lbPlayerId;
    private readonly Text lbVersion;
    private Modes currentMode;

    public enum Modes
    {
        Main = 0,
        Additional = 1,
    }

    private static SoundManager Sounds => SoundManager.S!;

    private Modes CurrentMode
    {
        get => currentMode;
        set
        {
            currentMode = value;
            choices.ForEach(x => x.IsOpen = false);
            tabMain.Highlight(value == Modes.Main);
            tabAdvanced.Highlight(value == Modes.Additional);
            pMainSettings.SetActive(value == Modes.Main);
            pAdvancedSettings.SetActive(value == Modes.Additional);
        }
    }

    public override bool IsAnsweredByEnter => false;

    /// <summary>A list that is open goes first.</summary>
    public override void OnBackButtonPressed()
    {
        if (choices.Find(x => x.IsOpen) is { } open)
            open.IsOpen = false;
        else
            base.OnBackButtonPressed();
    }

    public void OnMainSettingsTabClick() => CurrentMode = Modes.Main;

    public void OnAdditionalSettingsTabClick() => CurrentMode = Modes.Additional;

    public void OnMusicButtonClick()
    {
        Sounds.MusicVolume = Sounds.MusicVolume > 0 ? 0 : 1;
        UpdateView();
        TrackSwitch(MetricaKeys.settingsMusicButton, Sounds.MusicVolume > 0);
    }

    public void OnSoundButtonClick()
    {
        Sounds.SoundVolumeSFX = Sounds.SoundVolumeSFX > 0 ? 0 : 1;
        UpdateView();
        TrackSwitch(MetricaKeys.settingsSoundButton, Sounds.SoundVolumeSFX > 0);
    }

    public void OnChangeNameClick()
    {
        WindowManager.S.PushWindowOnce<ChangeNicknameWindow>(new ChangeNicknameWindow.WindowArgs { CanCancel = true });
        AnalyticsController.TrackEvent(MetricaKeys.settingsChangeName);
    }

    public void OnTechSupportClick() => TechSupport.SendEmailAsync().RunInParrallel(configureAwait: true);

    public void OnRateGameClick() => WindowManager.S.PushModalWindowAsync<RateGameWindow>().RunInParrallel(configureAwait: true);

    public void OnPrivacyPolicyClick() => Tell(LicenseAgreements.OpenPrivacyPolicy());

    public void OnEULAClick() => Tell(LicenseAgreements.OpenEULA());

    protected override void OnAwake()
    {
        base.OnAwake();
        FollowChoices();
    }

    protected override void OnMadeAhead() => ReadChoices();

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        CurrentMode = Modes.Main;
        lbPlayerId.Value = ClientProfile.S.LocalizedUserId is { Length: > 0 } id ? $"UID: {id}" : "";
        lbVersion.Value = GlobalSettings.Version;
        btRate.SetActive(Product.Page.Length > 0);
        btSupport.SetActive(Product.Settings.SupportMail.Length > 0);
        ReadChoices();
        UpdateView();
        UpdateGPSStateButton();
        FollowLocation();
        if (CatchManager.S != null || BattleManager.S != null)
            Engine.Frame.Scale = 0;
        AnalyticsController.TrackEvent(MetricaKeys.settingsWindowOpened, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
    }

    protected override void OnLanguageChanged()
    {
        InitOptions();
        UpdateGPSStateButton();
    }

    protected override void OnBeforeHide()
    {
        Engine.Frame.Scale = 1;
        UnfollowLocation();
        ApplyComplexSettings();
        base.OnBeforeHide();
    }

    private static void TrackSwitch(MetricaKey key, bool isOn) =>
        AnalyticsController.TrackEvent(key, new AnalyticsParam(MetricaKeys.onOffState, isOn ? 1 : 0));

    /// <summary>Says why a page can't be shown.</summary>
    private static void Tell(string? problem)
    {
        if (problem != null)
            DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, FormatUtils.Plain(problem), LocKeys.ui_btOk).RunInParrallel(configureAwait: true);
    }

    private void UpdateView()
    {
        btMusic.Highlight(Sounds.MusicVolume > 0);
        btSound.Highlight(Sounds.SoundVolumeSFX > 0);
        UpdateAiming();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public bool ShowARButton { get; set; }

        public bool DisableCatchButton { get; set; }
    }
}
