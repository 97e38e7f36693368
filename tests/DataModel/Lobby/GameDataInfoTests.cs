using LibCore.Serialization;
using RuvAzor.Data;

namespace DataModelTests.Lobby;

public class GameDataInfoTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5999, 0)]
    [InlineData(6000, 1)]
    [InlineData(9999, 4)]
    [InlineData(10000, 5)]
    [InlineData(12000, 6)]
    [InlineData(14000, 7)]
    [InlineData(17000, 8)]
    public void Groups_grow_wider_with_battle_power(int battlePower, int group)
    {
        var settings = new SettingsInfo();
        Assert.Equal(group, BattlePowerGroups.Find(
            battlePower, settings.DuelistsGroupsMinBattlePowerValues, settings.DuelistsGroupsBattlePowerSteps));
        Assert.Equal(group, BattlePowerGroups.Find(battlePower, [5000], [1000, 0]));
        Assert.Equal(group, BattlePowerGroups.Find(battlePower, [], [1000]));
        Assert.Equal(group, BattlePowerGroups.Find(battlePower, [5000], []));
    }

    [Theory]
    [InlineData(650, 4)]
    [InlineData(700, 5)]
    public void The_last_step_repeats(int battlePower, int group) =>
        Assert.Equal(group, BattlePowerGroups.Find(battlePower, [0, 300], [100, 200]));

    [Theory]
    [InlineData(0, 0, 200)]
    [InlineData(4, 800, 1000)]
    [InlineData(5, 1000, 1500)]
    [InlineData(7, 2000, 2500)]
    public void A_group_begins_where_the_one_before_ends(int group, long from, long to) =>
        Assert.Equal((from, to), BattlePowerGroups.RangeOf(group, [0, 1000], [200, 500]));

    [Fact]
    public void The_defaults_hold_until_the_lobby_has_sent_data()
    {
        var data = new GameDataInfo();
        Assert.False(data.IsValid());
        data.Settings.GpsUseFusedProvider = false;
        data.LastUpdateTime = new DateTime(5, DateTimeKind.Utc);
        var read = FastSerializer.DeserializeStatic<GameDataInfo>(FastSerializer.SerializeStatic(data))!;
        Assert.True(read.IsValid());
        Assert.Equivalent(data, read, strict: true);
    }

    [Fact]
    public void A_time_of_another_zone_is_brought_to_UTC()
    {
        var data = GameDataInfo.FromJson("""{ "GameEvents": { "1": { "StartDateUtc": "2027-01-01T00:30:00+05:45" } } }""");
        Assert.Equal("2026-12-31 18:45:00Z Utc", $"{data.GameEvents[1].StartDateUtc:u} {data.GameEvents[1].StartDateUtc.Kind}");
    }

    [Fact]
    public void Rewards_that_cant_be_read_are_left_out_and_logged() => TestGame.Run(game =>
    {
        var rewards = RewardText.Parse("\"Exp=5,,SoftCurrency=10,Exp,Rating=x,Exp=0,Exp=-5\"");
        Assert.Equal("[#Exp data=#0 x5][#SoftCurrency data=#0 x10]", string.Concat(rewards));
        game.Log.ExpectError("Error! Invalid rewards: \"Exp=5,,SoftCurrency=10,Exp,Rating=x,Exp=0,Exp=-5\"");
        game.Log.ExpectError("Error! Invalid rewards - can't parse reward Rating amount x");
        game.Log.ExpectError("Error! Invalid rewards - can't parse reward Exp amount 0");
        game.Log.ExpectError("Error! Invalid rewards - can't parse reward Exp amount -5");
        Assert.Empty(RewardText.Parse(""));
    });
}
