/*
 * Checks the JSON converters by passing text through Newtonsoft: intervals, points, coordinates,
 * and Record classes whose concrete type travels in a "_className" property. The nested Animal,
 * Cow and Barn classes serve the last case. Animal carries the converter attribute, so a place
 * typed as Animal is written with a class name and read back through it. Barn is both the
 * container and, not being an Animal, a name that must be refused.
 */
using LibCore.Json;
using LibCore.Serialization;
using Newtonsoft.Json;

namespace CoreTests.Json;

public class JsonConverterTests
{
    /// <summary>
    /// "[9,2,100]" becomes "[2,9]" because the ends are sorted and the third element is ignored;
    /// "[7]" sets both ends to 7 and is written back as a bare number.
    /// </summary>
    [Theory]
    [InlineData("3", "3")]
    [InlineData("[7]", "7")]
    [InlineData("[9,2,100]", "[2,9]")]
    public void Intervals_are_a_number_or_two(string json, string again)
    {
        Assert.Equal(again, JsonConvert.SerializeObject(JsonConvert.DeserializeObject<Range>(json)));
        Assert.Equal(
            JsonConvert.DeserializeObject<Range>(json).max,
            JsonConvert.DeserializeObject<RangeF>(json).max);
    }

    /// <summary>
    /// 99999999999 does not fit an int, and null must not turn into a default interval; all of
    /// these end in one exception type with one prefix.
    /// </summary>
    [Theory]
    [InlineData("[]")]
    [InlineData("\"3\"")]
    [InlineData("null")]
    [InlineData("1.5")]
    [InlineData("[1,\"x\"]")]
    [InlineData("99999999999")]
    public void Anything_else_is_no_interval(string json) =>
        Assert.StartsWith(
            "Error parsing Range from '",
            Assert.Throws<FormatException>(() => JsonConvert.DeserializeObject<Range>(json)).Message, StringComparison.Ordinal);

    [Fact]
    public void Fractions_and_points_keep_their_values()
    {
        Assert.Equal("[0.25,0.5]", JsonConvert.SerializeObject(JsonConvert.DeserializeObject<RangeF>("[0.5, 0.25]")));
        Assert.Equal("{\"x\":1.0,\"y\":2.0}", JsonConvert.SerializeObject(new Position2f(1, 2)));
        var place = new GlobalCoordinates(59.5, -3.25);
        Assert.Equal(place, JsonConvert.DeserializeObject<GlobalCoordinates>(JsonConvert.SerializeObject(place)));
    }

    [Fact]
    public void A_record_names_its_own_class()
    {
        // Calf and Herd put the abstract type in a property and in a list, and the null makes the
        // converter meet an empty slot.
        var barn = new Barn { Animals = [new Cow { Milk = 3, Calf = new Cow { Milk = 1 }, Herd = [new Cow { Milk = 2 }] }, null] };
        string json = JsonConvert.SerializeObject(barn);
        Assert.Contains("\"_className\":\"CoreTests.Json.JsonConverterTests+Cow\"", json, StringComparison.Ordinal);
        var cow = Assert.IsType<Cow>(JsonConvert.DeserializeObject<Barn>(json)!.Animals[0]);
        Assert.Equal(1, Assert.IsType<Cow>(cow.Calf).Milk);
        Assert.Equal(2, Assert.IsType<Cow>(cow.Herd[0]).Milk);
    }

    /// <summary>
    /// Barn is a Record in the same assembly, so its refusal shows that a name must also fit the
    /// requested base class.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("System.IO.FileInfo")]
    [InlineData("System.Diagnostics.Process, System.Diagnostics.Process")]
    [InlineData("CoreTests.Json.JsonConverterTests+Barn")]
    public void No_other_class_can_be_named(string name) =>
        Assert.Throws<InvalidOperationException>(() => JsonConvert.DeserializeObject<Animal>($"{{\"_className\":\"{name}\"}}"));

    [JsonConverter(typeof(JsonDynamicConverter<Animal, DefaultTypeResolver>))]
    public abstract class Animal : Record;

    public sealed class Cow : Animal
    {
        public int Milk { get; set; }

        public Animal? Calf { get; set; }

        public List<Animal> Herd { get; set; } = [];

        /// <summary>
        /// A binary copy would keep only Milk, since Calf and Herd are not passed to the stream;
        /// the JSON tests go by the public properties instead.
        /// </summary>
        protected override void Fields(FieldStream f) => Milk = f.Int32(Milk);
    }

    public sealed class Barn : Record
    {
        public Animal?[] Animals { get; set; } = [];

        protected override void Fields(FieldStream f)
        {
        }
    }
}
