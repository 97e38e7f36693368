using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <content>What is chosen from a list, and how one aims.</content>
public sealed partial class SettingsWindow
{
    private static readonly CbOption<LocLanguage>[] Languages =
    [
        new(LocLanguage.EN, LocKeys.localLanguageEn), new(LocLanguage.RU, LocKeys.localLanguageRu),
        new(LocLanguage.DE, LocKeys.localLanguageDe), new(LocLanguage.FR, LocKeys.localLanguageFr),
    ];

    private static readonly CbOption<EQualitySettingsPreset>[] GraphicsModes =
    [
        new(EQualitySettingsPreset.Low, LocKeys.qualityLow), new(EQualitySettingsPreset.Medium, LocKeys.qualityMedium),
        new(EQualitySettingsPreset.High, LocKeys.qualityHigh),
    ];

    private static readonly CbOption<ClientSettings.CatchMode>[] ControlModes =
        [new(ClientSettings.CatchMode.Joystick, LocKeys.cJoystick), new(ClientSettings.CatchMode.StaticControls, LocKeys.cStaticControls)];

    private static readonly CbOption<ClientSettings.DoubleClickMode>[] DoubleClickModes =
        [new(ClientSettings.DoubleClickMode.NoAction, LocKeys.cNoAction), new(ClientSettings.DoubleClickMode.ChangeMagic, LocKeys.cChangeMagic)];

    private readonly Dropdown ddLanguage;
    private readonly Dropdown ddGraphics;
    private readonly Dropdown ddControls;
    private readonly SceneObject pControls;
    private readonly Dropdown ddDoubleTap;
    private readonly SliderWithText sliderVertSens;
    private readonly SliderWithText sliderHorSens;
    private readonly UIButtonTab btVertInversion;
    private readonly Text lbTitleVertSens;
    private readonly Text lbTitleHorSens;
    private readonly Text lbVertInversion;
    private readonly Color enabledTextColor;
    private readonly Color disabledTextColor;

    [NotCopied]
    private List<Dropdown> choices = [];

    private ClientSettings.CatchMode currentControlMode;
    private ClientSettings.DoubleClickMode doubleClickControlMode;

    /// <summary>Other controls than the joystick aim by themselves.</summary>
    private bool IsAimingAdjustable => !GlobalSettings.EnableGyroscopeCatching || currentControlMode == ClientSettings.CatchMode.Joystick;

    public void OnVertInversionClick()
    {
        if (!IsAimingAdjustable)
            return;
        ClientSettings.VertInversion.Value = !ClientSettings.VertInversion.Value;
        UpdateView();
        TrackSwitch(MetricaKeys.settingsVertInversion, ClientSettings.VertInversion.Value);
    }

    private static void InitList<T>(Dropdown list, CbOption<T>[] options, T selected)
    {
        list.SetOptions(options.Select(x => x.ToOptionData()));
        list.Selected = Array.FindIndex(options, x => EqualityComparer<T>.Default.Equals(x.Value, selected));
    }

    private static void Choose(SliderWithText slider, StoredValue<float> setting, MetricaKey key)
    {
        if (setting.Value == slider.Value)
            return;
        setting.Value = slider.Value;
        AnalyticsController.TrackEvent(key);
    }

    /// <summary>Lists and sliders also tell what code has chosen: only what differs is the player's doing.</summary>
    private void FollowChoices()
    {
        choices = [ddLanguage, ddGraphics, ddControls, ddDoubleTap];
        ddLanguage.Changed += i => GameManager.S.Language = Languages[i].Value;
        ddControls.Changed += OnChangeControlMode;
        ddDoubleTap.Changed += OnChangeDClickMode;
        sliderVertSens.OnChangeSliderValue += () => Choose(sliderVertSens, ClientSettings.VertSensitivity, MetricaKeys.settingsVertSensChanged);
        sliderHorSens.OnChangeSliderValue += () => Choose(sliderHorSens, ClientSettings.HorSensitivity, MetricaKeys.settingsHorSensChanged);
    }

    private void OnChangeControlMode(int index)
    {
        if (currentControlMode == ControlModes[index].Value)
            return;
        currentControlMode = ControlModes[index].Value;
        UpdateView();
        AnalyticsController.TrackEvent(MetricaKeys.settingsControlModeChanged);
    }

    private void OnChangeDClickMode(int index)
    {
        if (doubleClickControlMode == DoubleClickModes[index].Value)
            return;
        doubleClickControlMode = DoubleClickModes[index].Value;
        AnalyticsController.TrackEvent(MetricaKeys.settingsDoubleClickControlModeChanged);
    }

    private void ReadChoices()
    {
        currentControlMode = ClientSettings.CatchControlsMode.Value;
        doubleClickControlMode = ClientSettings.DoubleClickControlMode.Value;
        pControls.SetActive(GlobalSettings.EnableGyroscopeCatching);
        InitOptions();
    }

    /// <summary>In the player's language, which drops a beauty that was not applied yet.</summary>
    private void InitOptions()
    {
        InitList(ddControls, ControlModes, currentControlMode);
        InitList(ddDoubleTap, DoubleClickModes, doubleClickControlMode);
        InitList(ddLanguage, Languages, GameManager.S.Language);
        InitList(ddGraphics, GraphicsModes, GlobalGpuSettingsController.Quality);
    }

    private void UpdateAiming()
    {
        bool isAdjustable = IsAimingAdjustable;
        sliderVertSens.Interactable = sliderHorSens.Interactable = isAdjustable;
        sliderVertSens.Value = ClientSettings.VertSensitivity.Value;
        sliderHorSens.Value = ClientSettings.HorSensitivity.Value;
        if (isAdjustable)
            btVertInversion.Enable();
        else
            btVertInversion.Disable();
        btVertInversion.Highlight(ClientSettings.VertInversion.Value);
        foreach (var label in new[] { lbTitleVertSens, lbTitleHorSens, lbVertInversion })
            label.Color = isAdjustable ? enabledTextColor : disabledTextColor;
    }

    private void ApplyComplexSettings()
    {
        if (ClientSettings.CatchControlsMode.Value != currentControlMode)
            GameManager.S.ReportControlsChanged(currentControlMode);
        ClientSettings.DoubleClickControlMode.Value = doubleClickControlMode;
        ClientSettings.CatchControlsMode.Value = currentControlMode;
        GlobalGpuSettingsController.Quality = GraphicsModes[ddGraphics.Selected].Value;
        if (CatchManager.S is { } catching)
        {
            catching.CatchControlsMode = currentControlMode;
            CatchWindow.S.JoystickPlane.LoadSettings();
        }

        GlobalGpuSettingsController.ApplyQualitySettings();
    }

    /// <summary>A value and what the player reads for it.</summary>
    private readonly record struct CbOption<T>(T Value, LocKey Text)
    {
        public DropdownOption ToOptionData() => new(Localizer.Get(Text), Value);
    }
}
