using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Map;
using RuvAzor.Data;

namespace GameTests.App;

public class StoredValueTests
{
    [Fact]
    public void Values_stand_in_the_store_as_other_builds_expect_them() => TestGame.Run(game =>
    {
        var store = new Preferences();
        using var stage = new TestStage(game, preferences: store);
        Assert.Equal(60, ClientSettings.VertSensitivity.Value);
        Assert.False(store.Has("VertSensitivity"));

        ClientSettings.PlayerId.Value = 5_000_000_000;
        ClientSettings.VertInversion.Value = true;
        ClientSettings.CatchControlsMode.Value = ClientSettings.CatchMode.StaticControls;
        ClientSettings.DuelsNextVariantIndex.Value = 7;
        ClientSettings.ActualGPSPosition.Value = new Coordinates(52.5, 13.25, 40, 99);
        ClientSettings.ActiveBattle.Value = new BattleDesc { BattleType = BattleType.Duel, PlayerName = "Ann" };
        Assert.Equal("5000000000", store.GetString("PlayerId"));
        Assert.Equal((1, 2, "7"), (store.GetInt("VertInversion"), store.GetInt("CatchMode"), store.GetString("DuelsNextVariantIndex")));
        Assert.Equal("""{"latitude":52.5,"longitude":13.25,"altitude":40.0,"timestampLastUpdate":99.0}""", store.GetString("ActualGPSPosition "));

        ClientSettings.LoadAll();
        Assert.Equal(new Coordinates(52.5, 13.25, 40, 99), ClientSettings.ActualGPSPosition.Value);
        Assert.Equal("Ann", ClientSettings.ActiveBattle.Value?.PlayerName);
        ClientSettings.ClearProfileValues();
        Assert.Equal((false, true), (store.Has("ActiveBattle"), store.Has("PlayerId")));
        Assert.Null(ClientSettings.ActiveBattle.Value);

        ClientSettings.ActiveBattle.Clear();
        store.Set("ActiveBattle", "{oops");
        Assert.Null(ClientSettings.ActiveBattle.Value);
        game.Log.ExpectError("Error loading prefs 'ActiveBattle': ");
    });
}
