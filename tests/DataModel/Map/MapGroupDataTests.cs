using RuvAzor.Data;

namespace DataModelTests.Map;

public class MapGroupDataTests
{
    [Theory]
    [InlineData("06:00", "08:00", "(00:00:00-05:59:59)(06:00:00-13:59:59)(14:00:00-21:59:59)(22:00:00-23:59:59)")]
    [InlineData("00:00", "08:00", "(00:00:00-07:59:59)(08:00:00-15:59:59)(16:00:00-23:59:59)")]
    [InlineData("00:00", "24:00", "(00:00:00-23:59:59)")]
    [InlineData("08:00", "08:00", "(00:00:00-07:59:59)(08:00:00-15:59:59)(16:00:00-23:59:59)")]
    public void The_day_is_cut_into_periods_that_meet_at_the_anchor(string anchor, string length, string periods)
    {
        var group = new MapGroupData { ActivePeriods = [anchor, length] };
        group.CalculateValues(new());
        Assert.Equal(periods, string.Concat<MapGroupActivePeriodData>(group.ActivePeriodData));
    }

    [Fact]
    public void Authored_lifetimes_go_before_equal_periods()
    {
        var group = new MapGroupData { ActivePeriods = ["00:00", "08:00"], Lifetime = [["10:30", "01:00"], ["08:00", "00:30"]] };
        group.CalculateValues(new());
        Assert.Equal("(10:30:00-11:29:59)(08:00:00-08:29:59)", string.Concat<MapGroupActivePeriodData>(group.ActivePeriodData));
        Assert.True(group.ActivePeriodData[0].IsContains(new TimeSpan(11, 29, 59)));
        Assert.False(group.ActivePeriodData[0].IsContains(new TimeSpan(11, 30, 0)));
    }

    [Theory]
    [InlineData("00:00", "00:00")]
    [InlineData("00:00")]
    [InlineData("00:00", "eight")]
    public void Times_that_make_no_periods_are_refused(params string[] times) =>
        Assert.Throws<FormatException>(() => new MapGroupData { ActivePeriods = times }.CalculateValues(new()));

    [Theory]
    [InlineData(new[] { 10, 5 }, "5 10")]
    [InlineData(new int[0], "1 5 10 11")]
    [InlineData(null, "1 5 10 11")]
    public void Levels_limit_who_sees_a_group_or_a_place(int[]? levels, string seenBy)
    {
        int[] players = [1, 5, 10, 11];
        var group = new MapGroupData { Levels = levels };
        group.CalculateValues(new());
        Assert.Equal(seenBy, string.Join(' ', players.Where(group.IsVisibleByLevel)));
        var place = new MapPointOfInterestData { Levels = levels };
        place.CalculateValues(new());
        Assert.Equal(seenBy, string.Join(' ', players.Where(place.IsVisibleByLevel)));
    }

    [Fact]
    public void One_level_is_no_range() =>
        Assert.Equal(
            "Levels: [<minLevel>, <maxLevel>] expected",
            Assert.Throws<FormatException>(() => new MapGroupData { Levels = [7] }.CalculateValues(new())).Message);
}
