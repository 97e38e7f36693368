using LibCore.Serialization;
using RuvAzor.Data;

namespace DataModelTests.Events;

public class GatheringEventDataTests
{
    private static readonly DateTime Start = new(2030, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly GatheringEventData data = new()
    {
        DataId = 7,
        Conditions = [FromLevel(3)],
        Stages =
        [
            new() { Resources = [new() { DataId = 1, Conditions = [FromLevel(5)] }, new() { DataId = 2 }] },
            new() { Resources = [new() { DataId = 1, Conditions = [FromLevel(4)] }] },
        ],
    };

    [Theory]
    [InlineData(3, 0, "2 0", false)]
    [InlineData(4, 0, "2 1", true)]
    [InlineData(5, 2 * TimeSpan.TicksPerHour, "1 1", true)]
    [InlineData(5, 2 * TimeSpan.TicksPerHour + 1, null, false)]
    [InlineData(5, -1, null, false)]
    [InlineData(2, 0, null, false)]
    public void A_player_is_asked_for_the_first_resource_open_to_them(int level, long ticksAfterStart, string? chosen, bool fits)
    {
        var read = FastSerializer.DeserializeStatic<GatheringEventData>(FastSerializer.SerializeStatic(data))!;
        bool active = read.IsActive(new Player(level, Start.Ticks + ticksAfterStart), out _, out long[]? resources);
        Assert.Equal(chosen, active ? string.Join(' ', resources!) : null);
        Assert.Equal(fits, active && read.CheckSlots(new PlayerEventInfo { SlotResourcesDataRefs = resources! }));
    }

    [Fact]
    public void Nobody_below_level_2_takes_part()
    {
        data.Conditions = [];
        data.CalculateValues(new());
        Assert.False(data.IsActive(new Player(1, Start.Ticks), out _, out _));
        Assert.True(data.IsActive(new Player(2, Start.Ticks), out _, out _));
    }

    [Theory]
    [InlineData(new long[0], "Event '7' Stages is empty")]
    [InlineData(new long[] { 1, 0 }, "Event '7' Slot 1 contains resource with DataId <= 0")]
    [InlineData(new long[] { 4, 5, 4 }, "Event '7' Slot 2 contains duplicated resources 4")]
    public void A_bad_event_fails_the_whole_document(long[] resources, string message)
    {
        data.Stages = resources.Length == 0 ? [] : [new() { Resources = [.. resources.Select(x => new GatheringEventSlotResourcesData { DataId = x })] }];
        byte[] bytes = FastSerializer.SerializeStatic(data);
        Assert.Equal(
            message, Assert.Throws<BinSerializationException>(() => FastSerializer.DeserializeStatic<GatheringEventData>(bytes)).Message);
    }

    private static ConditionData FromLevel(int level) => new() { Type = CommandType.IsPlayerLevelBetween, Value = $"{level}-99" };

    private sealed class Player(int level, long now) : ILogicConditionCtx
    {
        public int PlayerSessionCount => 1;

        public int PlayerLevel => level;

        public long UtcNowTicks => now;

        public GameDataInfo RemoteGameData { get; } =
            new() { GameEvents = { [7] = new GameEventInfo { EventId = 7, StartDateUtc = Start, DurationHours = 2 } } };
    }
}
