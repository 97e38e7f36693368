using RuvAzor.Data;

namespace DataModelTests.Conditions;

public class ConditionsFactoryTests
{
    private static readonly ConditionData Yes = new() { Type = CommandType.And };
    private static readonly ConditionData No = new() { Type = CommandType.Or };

    [Theory]
    [InlineData(CommandType.IsPlayerLevelBetween, "1-4", 4, 0, true)]
    [InlineData(CommandType.IsPlayerLevelBetween, "1 - 4", 5, 0, false)]
    [InlineData(CommandType.IsPlayerLevelBetween, "2-4", 1, 0, false)]
    [InlineData(CommandType.IsStoneWorldOpen, "", 3, 0, false)]
    [InlineData(CommandType.IsStoneWorldOpen, "", 4, 0, true)]
    [InlineData(CommandType.IsPlayerSessionCountReach, "3", 0, 2, false)]
    [InlineData(CommandType.IsPlayerSessionCountReach, "3", 0, 3, true)]
    public void The_player_meets_a_condition_or_not(CommandType type, string value, int level, int sessions, bool expected)
    {
        var condition = ConditionsFactory.Create([Yes, new() { Type = type, Value = value }]);
        Assert.Equal(expected, condition.IsTrue(new Player(level, sessions)));
    }

    [Fact]
    public void Conditions_join()
    {
        Assert.True(IsTrue([]));
        Assert.False(IsTrue([Yes, No]));
        Assert.True(IsTrue([new() { Type = CommandType.Or, Conditions = [No, Yes] }]));
        Assert.False(IsTrue([new() { Type = CommandType.And, Conditions = [Yes, No] }]));

        static bool IsTrue(ConditionData[] conditions) => ConditionsFactory.Create(conditions).IsTrue(new Player(1, 1));
    }

    [Theory]
    [InlineData(CommandType.IsPlayerLevelBetween, "4", "4 would be range, for example 1-4")]
    [InlineData(CommandType.IsPlayerLevelBetween, "-1-4", "-1-4 would be range, for example 1-4")]
    [InlineData(CommandType.IsPlayerLevelBetween, "a-b", "a not parsed as int")]
    [InlineData(CommandType.IsPlayerLevelBetween, "1-b", "b not parsed as int")]
    [InlineData(CommandType.IsPlayerSessionCountReach, "", " not parsed as int")]
    public void A_malformed_argument_is_told_at_once(CommandType type, string value, string message)
    {
        var failure = Assert.Throws<ArgumentOutOfRangeException>(
            () => ConditionsFactory.CreateCondition(new() { Type = type, Value = value }));
        Assert.StartsWith(message, failure.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_condition_without_a_command_is_refused() =>
        Assert.Throws<NotSupportedException>(() => ConditionsFactory.Create([new()]));

    private sealed record Player(int PlayerLevel, int PlayerSessionCount) : ILogicConditionCtx
    {
        public long UtcNowTicks => 0;

        public GameDataInfo RemoteGameData { get; } = new();
    }
}
