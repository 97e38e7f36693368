using OrvikClient.Platform;

namespace GameTests.Platform;

public class LocationTests
{
    [Fact]
    public void Exact_fixes_move_the_estimate_more() => TestGame.Run(_ =>
    {
        var filter = new KalmanLatLong(2);
        filter.SetState(10, 20, 5, 0);
        filter.Process(10.001, 20, 5, 1000);
        Assert.Equal(10 + 0.001 * 29 / 54, filter.lat, 1e-9);
        Assert.Equal(29f * 25 / 54, filter.accuracy * filter.accuracy, 1e-3f);
        float before = filter.accuracy;
        filter.Process(10.001, 20, 5, 1000);
        Assert.True(filter.accuracy < before && filter.lat < 10.001);
    });

    [Fact]
    public void The_receiver_is_asked_no_more_often_than_agreed_and_leaps_are_not_smoothed() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        Assert.Equal(LocationServiceStatus.Stopped, NativePlugin.GetStatus());
        NativePlugin.Init();
        Assert.True(NativePlugin.GetLastData().IsDefault());
        NativePlugin.StartLocationService(10, 5, 2, "");

        var receiver = LocationReceiver.S;
        receiver.IsOn = true;
        receiver.Position = new GeoCoordinates(10, 20);
        Assert.Equal(10, NativePlugin.GetLastData().latitude);
        receiver.Position = new GeoCoordinates(10.0005, 20);
        Assert.Equal(10, NativePlugin.GetLastData().latitude);
        stage.Seconds(2.1f);
        Assert.InRange(NativePlugin.GetLastData().latitude, 10.0001, 10.0004);
        receiver.Position = new GeoCoordinates(11, 20);
        stage.Seconds(2.1f);
        Assert.Equal(11, NativePlugin.GetLastData().latitude);
    });
}
