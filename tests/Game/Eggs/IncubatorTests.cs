using GameTests.Map;
using OrvikClient.Eggs;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Eggs;

public class IncubatorTests
{
    private const long EggId = 1011;
    private const long PetId = 1001;

    private static PetEggItemData Egg => StaticData.S.GetPetEggItemData(EggId)!;

    /// <summary>An egg of 24 hours; warming saves 2 of them and can be done every 6 hours.</summary>
    public static TheoryData<float, float, float?, string, string, bool> Times => new()
    {
        { 5, 0, null, "19h 00min", "02h 00min", true },
        { 5, 2, 1, "17h 00min", "05h 00min", false },
        { 8, 2, 6, "14h 00min", "02h 00min", true },
        { 23.5f, 0, null, "30:00", "02h 00min", true },
    };

    [Theory]
    [MemberData(nameof(Times))]
    public void The_nest_tells_how_long_it_takes_and_when_to_warm(float begun, float saved, float? warmed, string left, string warmth, bool canWarm) => MapGame.Run(map =>
    {
        (Egg.IncubationTotalTimeHours, Egg.IncubationSessionTimeHours, Egg.IncubationSpeedUpCoolDownTimeHours) = (24, 2, 6);
        long now = GameplayTime.UtcTicks;
        PutIn(x => (x.LastIncubationTimeUTCTicks, x.IncubationTimeSpendSeconds, x.StartIncubationSpeedUpTimeUTCTicks) =
            (now - TimeSpan.FromHours(begun).Ticks, saved * 3600, warmed is { } ago ? now - TimeSpan.FromHours(ago).Ticks : 0));
        Open(map);
        Assert.Equal(left, map.Read("progressBarText"));
        Assert.Contains(warmth, map.Read("heatTimerInfo"), StringComparison.Ordinal);
        Assert.Equal(canWarm, map.IsSeen("timeBoostButton"));
    });

    [Fact]
    public void Impatient_presses_warm_an_egg_once() => MapGame.Run(map =>
    {
        PutIn(x => x.LastIncubationTimeUTCTicks = GameplayTime.UtcTicks);
        var window = Open(map);
        for (int i = 0; i < 5; i++)
        {
            window.OnIncubateSpeedUpClick();
            map.Stage.Frames();
        }

        Assert.Equal(Egg.IncubationSessionTimeHours * 3600, ServerProfile.S.Base.IncubationTimeSpendSeconds);
        Assert.False(map.IsSeen("timeBoostButton"));
    });

    [Fact]
    public void Who_hatches_can_only_be_taken_along() => MapGame.Run(map =>
    {
        bool isClosed = false;
        MakeReady();
        WindowManager.S.PushWindow<IncubatorWindow>(new IncubatorWindow.WindowArgs { OnClosed = () => isClosed = true });
        map.Stage.Seconds(1);
        Assert.False(map.IsSeen("closeButton"));
        WindowManager.S.GetWindow<IncubatorWindow>()!.OnIncubateSpeedUpClick();
        map.Stage.Seconds(3);
        WindowManager.S.OnBackButtonPressed();
        Assert.True(WindowManager.S.IsTopWindow<PetBornPreviewWindow>());
        Assert.False(map.IsSeen("activateButton"));
        Assert.Equal((PetId, null), (ClientProfile.S.Base.PetId, ClientProfile.S.Base.LastIncubationEggTypeId));

        map.Stage.Seconds(2);
        map.Find<PetBornPreviewWindow>("PetBornPreviewWindow").OnActivatePetClick();
        map.Stage.Seconds(1);
        Assert.True(isClosed);
        Assert.Null(WindowManager.S.GetWindow<IncubatorWindow>());
    });

    [Fact]
    public void Who_hatches_gets_out_even_when_he_can_not_be_shown() => MapGame.Run(map =>
    {
        MakeReady();
        var window = Open(map);
        PetPreviewArea.S.Owner.Destroy();
        window.OnIncubateSpeedUpClick();
        map.Stage.Seconds(1);
        map.Log.ExpectError("RunInParrallel");
        map.Log.ExpectError(nameof(NullReferenceException));
        Assert.True(map.IsSeen("activateButton"));
        map.Find<PetBornPreviewWindow>("PetBornPreviewWindow").OnActivatePetClick();
        map.Stage.Seconds(1);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
    });

    [Fact]
    public void Nobody_hatches_where_the_rules_have_no_egg() => MapGame.Run(map =>
    {
        MakeReady();
        var window = Open(map);
        ServerProfile.S.Base.LastIncubationEggTypeId = null;
        window.OnIncubateSpeedUpClick();
        map.Stage.Seconds(2);
        map.Log.ExpectError("No last incubation egg type id");
        Assert.True(DialogOverlay.S.IsDialogVisible);
        Assert.Null(WindowManager.S.GetWindow<PetBornPreviewWindow>());
        Assert.Null(ServerProfile.S.Base.PetId);
    });

    private static IncubatorWindow Open(MapGame map)
    {
        WindowManager.S.PushWindow<IncubatorWindow>();
        map.Stage.Frames(3);
        return WindowManager.S.GetWindow<IncubatorWindow>()!;
    }

    private static void MakeReady() => PutIn(x => x.IncubationTimeSpendSeconds = Egg.IncubationTotalTimeHours * 3600);

    /// <summary>The rules and the client's copy agree about the egg.</summary>
    private static void PutIn(Action<ProfileBase> set)
    {
        foreach (var player in new[] { ServerProfile.S.Base, ClientProfile.S.Base })
        {
            player.LastIncubationEggTypeId = EggId;
            set(player);
        }
    }
}
