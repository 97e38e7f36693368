using LibCore.Serialization;
using Newtonsoft.Json;
using RuvAzor.Data;

namespace DataModelTests.Values;

public class NameValueTests
{
    [Fact]
    public void Names_are_told_apart_letter_by_letter_and_a_missing_name_is_no_empty_one()
    {
        Assert.Equal(ResourceType.HardCurrency, new ResourceType("HardCurrency"));
        Assert.NotEqual(ResourceType.HardCurrency, new ResourceType("hardcurrency"));
        Assert.True(default(ResourceType).IsEmpty && ResourceType.Empty.IsEmpty);
        Assert.NotEqual(ResourceType.Empty, default);
        Assert.True(default(ResourceType).CompareTo(ResourceType.Empty) < 0);
    }

    [Fact]
    public void The_bytes_hold_names_and_places()
    {
        var written = new Shelf
        {
            Resource = ResourceType.HardCurrency,
            Many = [ResourceType.Exp, ResourceType.VIP],
            Reward = default,
            Event = UiUserEvent.News,
            Place = new GlobalCoordinates(0, 1),
            ByResource = new() { [new ResourceType("PetEgg_010")] = new Shelf() },
            ByEvent = new() { [UiUserEvent.RateGame] = null! },
        };
        byte[] bytes = FastSerializer.SerializeStatic(written);
        Assert.StartsWith(
            "010001" + "0C4861726443757272656E6379" + "020000000345787003564950" + "00" + "044E657773" + "0000000000000000000000000000F03F"
            + "010000000A5065744567675F303130",
            Convert.ToHexString(bytes), StringComparison.Ordinal);

        var read = FastSerializer.DeserializeStatic<Shelf>(bytes)!;
        Assert.Equal(bytes, FastSerializer.SerializeStatic(read));
        Assert.Equal(RewardType.Empty, read.Reward);
        Assert.Null(read.ByResource!.Values.Single().Many);
        Assert.Null(read.ByEvent![UiUserEvent.RateGame]);
    }

    [Theory]
    [InlineData("\"SoftCurrency\"", "SoftCurrency")]
    [InlineData("7", "7")]
    public void Json_gives_a_scalar_as_the_name(string json, string name)
    {
        Assert.Equal(new RewardType(name), JsonConvert.DeserializeObject<RewardType>(json));
        Assert.Equal($"\"{name}\"", JsonConvert.SerializeObject(new RewardType(name)));
    }

    [Fact]
    public void Json_without_a_name_is_refused()
    {
        Assert.Throws<FormatException>(() => JsonConvert.DeserializeObject<ResourceType>("null"));
        Assert.Throws<FormatException>(() => JsonConvert.DeserializeObject<ResourceType[]>("[[]]"));
        Assert.Equal("null", JsonConvert.SerializeObject(default(ResourceType)));
    }

    [Fact]
    public void An_array_of_the_data_base_has_a_place_for_every_named_value()
    {
        Assert.Equal(1, DatabaseArray<Slot>.ToArrayIndex(Slot.Second));
        Assert.Equal(Slot.First, DatabaseArray<Slot>.FromArrayIndex(0));
        Assert.Equal([5, 0, 0, 0], DatabaseArray<Slot>.FixSize([5]));
        Assert.Equal([0, 0, 0, 0], DatabaseArray<Slot>.FixSize<int>(null));
        Assert.Throws<InvalidOperationException>(() => DatabaseArray<Slot>.FromArrayIndex(3));
        var far = Assert.Throws<ArgumentException>(() => DatabaseArray<Slot>.ToArrayIndex((Slot)5));
        Assert.EndsWith("index '5' (4) out of range [0, 3]", far.Message, StringComparison.Ordinal);
        Assert.Throws<ArgumentException>(() => DatabaseArray<DayOfWeek>.FromArrayIndex(0));
    }

    [DatabaseArray(4)]
    private enum Slot
    {
        First = 1,
        Second = 2,
    }

    private sealed class Shelf : Record
    {
        public ResourceType Resource { get; set; }

        public ResourceType[]? Many { get; set; }

        public RewardType Reward { get; set; }

        public UiUserEvent Event { get; set; }

        public GlobalCoordinates Place { get; set; }

        public Dictionary<ResourceType, Shelf>? ByResource { get; set; }

        public Dictionary<UiUserEvent, Shelf>? ByEvent { get; set; }

        public Dictionary<DayOfWeek, Shelf>? ByDay { get; set; }

        protected override void Fields(FieldStream f)
        {
            Resource = f.ResourceType(Resource);
            Many = f.ResourceTypes(Many);
            Reward = f.RewardType(Reward);
            Event = f.UiUserEvent(Event);
            Place = f.Coordinates(Place);
            ByResource = f.Dictionary(ByResource);
            ByEvent = f.Dictionary(ByEvent);
            ByDay = f.Dictionary(ByDay);
        }
    }
}
