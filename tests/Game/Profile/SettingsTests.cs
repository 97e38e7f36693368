using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Fx;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Profile;

public class SettingsTests
{
    [Fact]
    public void What_can_be_heard_or_read_changes_at_once_and_the_rest_when_the_window_goes() => MapGame.Run(map =>
    {
        Open(map);
        map.Click("btMusic");
        map.Click("btSound");
        Assert.Equal((0, 0), (SoundManager.S!.MusicVolume, SoundManager.S.SoundVolumeSFX));
        map.Click("btMusic");
        Assert.Equal((1, 0), (SoundManager.S.MusicVolume, SoundManager.S.SoundVolumeSFX));
        Choose(map, "ddLanguage", "Deutsch");
        Assert.Equal(LocLanguage.DE, Localizer.Lang);
        Choose(map, "ddGraphics", "Einfach");

        map.Click("tabAdvanced");
        map.Find<SliderWithText>("sliderVertSens").Owner.GetComponentInChildren<Slider>()!.Value = 20;
        map.Click("btVertInversion");
        Choose(map, "ddDoubleTap", "Nichts tun");
        Assert.Equal((20, 75, true), (ClientSettings.VertSensitivity.Value, ClientSettings.HorSensitivity.Value, ClientSettings.VertInversion.Value));
        Assert.Equal(
            (ClientSettings.DoubleClickMode.ChangeMagic, EQualitySettingsPreset.High), (ClientSettings.DoubleClickControlMode.Value, GlobalGpuSettingsController.Quality));

        // The back key closes an open list first, and the window with the next press.
        map.Click("ddDoubleTap");
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.True(WindowManager.S.IsTopWindow<SettingsWindow>());
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.Equal(
            (ClientSettings.DoubleClickMode.NoAction, EQualitySettingsPreset.Low), (ClientSettings.DoubleClickControlMode.Value, GlobalGpuSettingsController.Quality));
        Assert.Equal(0, map.Stage.Engine.Screen.QualityLevel);

        Open(map);
        Assert.Equal("Einfach", map.Find<Dropdown>("ddGraphics").Options[map.Find<Dropdown>("ddGraphics").Selected].Text);
    });

    [Fact]
    public void Who_has_no_receiver_says_himself_where_he_is() => MapGame.Run(map =>
    {
        Open(map);
        Assert.False(map.IsSeen("btGPSStateButton"));
        map.Location.IsGPSLocationMode = true;
        map.Stage.Frames(2);
        Assert.True(map.IsSeen("btGPSStateButton"));

        Press(map.Find<ButtonPlace>("btGPSStateButton").GetExistingInstance<Button>()!);
        map.Stage.Seconds(1);
        Press(DialogOverlay.S.Owner.GetComponentsInChildren<ButtonPlace>().First(x => x.Owner.Name == "btTwo").GetExistingInstance<Button>()!);
        map.Stage.Until(() => map.IsSeen("edPlace"));
        map.Stage.Seconds(1);
        map.Stage.Engine.Input.ReportText("https://maps.example/#map=17/48.8738/2.2950");
        map.Stage.Frames(2);
        map.Click("btGo");
        map.Stage.Until(() => !map.IsSeen("btGPSStateButton"));
        Assert.InRange(map.Location.ActualPosition!.DistanceFromPoint(new Coordinates(48.8738, 2.295)), 0, 1);
    });

    private static void Open(MapGame map)
    {
        map.Click("btSettings");
        map.Stage.Until(() => WindowManager.S.IsTopWindow<SettingsWindow>());
        map.Stage.Seconds(1);
    }

    private static void Choose(MapGame map, string list, string text)
    {
        map.Click(list);
        Press(map.Find<Dropdown>(list).Owner.GetComponentsInChildren<Button>().First(
            x => x is not Dropdown && x.Node.Find("label")!.Owner.GetComponent<Text>()!.Value == text));
        map.Stage.Frames(2);
    }

    private static void Press(Button button) => button.OnPointer(PointerEventKind.Click, new PointerData(PointerData.Mouse));
}
