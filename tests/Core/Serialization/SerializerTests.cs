/*
 * Checks the serializer that takes its layout from a class's declared members instead of a Fields
 * method. The constructor registers the marked classes of this assembly and a custom serializer
 * for Tag, which must happen before anything is written. The tests copy an object graph, compare
 * the exact bytes of a small class, and look at the messages given for types that cannot be
 * written.
 */
using LibCore.Serialization;

namespace CoreTests.Serialization;

public class SerializerTests
{
    public SerializerTests() => Serializer.RegisterSerializer([typeof(SerializerTests).Assembly], [new TagSerializer()]);

    [Fact]
    public void A_copy_is_deep_and_nothing_in_it_is_missing()
    {
        // The values are awkward on purpose of the test: an undefined enum number, an unspecified
        // date kind, a reversed interval, a null list element and a struct as dictionary key. All
        // must come through unchanged.
        var pet = new Pet
        {
            Name = "Ada",
            Level = 3,
            Kind = (DayOfWeek)9,
            Born = new DateTime(5, DateTimeKind.Unspecified),
            Levels = new Range { min = 5, max = 2 },
            Friends = [new Pet { Name = "Bo", Tag = new Tag("x") }, null!],
            ByTag = new() { [new Tag("k")] = 7 },
            Secret = "mine",
            Best = 4,
            Spots = [1, 2],
        };
        var copy = Serializer.Copy(pet)!;

        Assert.Equal(("Ada", 3, (DayOfWeek)9, 4), (copy.Name, copy.Level, copy.Kind, copy.Best));
        Assert.Equal(DateTimeKind.Unspecified, copy.Born.Kind);
        Assert.Equal((5, 2), (copy.Levels.min, copy.Levels.max));
        Assert.Equal(7, copy.ByTag![new Tag("k")]);
        Assert.Equal("x", copy.Friends![0].Tag.Text);
        Assert.NotSame(pet.Friends[0], copy.Friends[0]);
        Assert.Null(copy.Friends[1]);
        Assert.Equal([1, 2], copy.Spots!);

        // Secret is marked [BinIgnore], so the copy shows its initializer's value and not "mine".
        Assert.Equal("new", copy.Secret);
        Assert.Null(copy.Friends[0].Best);
        // Bo left these members null. Strings and collections come back empty, whereas the
        // nullable number Best stays null.
        Assert.Equal("", copy.Friends[0].Note);
        Assert.Empty(copy.Friends[0].Friends!);
        Assert.Empty(copy.Friends[0].ByTag!);
        Assert.Empty(copy.Friends[0].Spots!);
    }

    [Fact]
    public void The_bytes_are_framed_and_follow_the_declarations()
    {
        byte[] bytes = Serializer.Serialize(new Leaf { Own = 1, Inherited = 2, Open = 3 });
        // Between the opening and closing marks come the type id and the values: Own, then the
        // inherited property, then the field Open, although Open is declared before Own.
        Assert.Equal(
            "0500BEBEBEBE" + "02000000000000000000000000000000" + "01000000" + "02000000" + "03000000" + "0F0EF0E0",
            Convert.ToHexString(bytes));
        Assert.Equal(3, Serializer.Deserialize<Leaf>(bytes)!.Open);

        // The four bytes after 5, 0 are read as a little-endian number, so 1, 0, 0, 0 is reported
        // as 00000001.
        Assert.Equal(
            "MESSAGE_BEGIN(BEBEBEBE) signature expected, but found 00000001",
            Assert.Throws<BinSerializationException>(() => Serializer.Deserialize<Leaf>([5, 0, 1, 0, 0, 0])).Message);
        // Dropping one byte damages only the closing mark, which shows that the mark is checked.
        Assert.Throws<BinSerializationException>(() => Serializer.Deserialize<Leaf>(bytes[..^1]));
    }

    [Fact]
    public void What_has_no_form_is_refused()
    {
        Assert.Equal(
            "Unsupported type: 'System.Double' in [Number]",
            Assert.Throws<BinSerializationException>(() => Serializer.Serialize(new Odd())).Message);
        // The unmarked type sits behind an interface property, so it is found only when the value
        // itself is met. The path in the message names the members passed through, without a list
        // index.
        var pet = new Pet { Friends = [new Pet { Friend = new Stranger() }] };
        Assert.Equal(
            $"[BinSerializable('GUID')] attribute required for type '{typeof(Stranger).FullName}' in [Friends/Friend]",
            Assert.Throws<BinSerializationException>(() => Serializer.Copy(pet)).Message);
    }

    /// <summary>
    /// Record structs compare by value, which lets a newly made Tag find its entry in the copied
    /// dictionary.
    /// </summary>
    public readonly record struct Tag(string Text);

    [BinSerializable("00000001-0000-0000-0000-000000000000")]
    public sealed class Pet : IBinSerializable
    {
        public string? Name { get; set; }

        public int Level { get; set; }

        public DayOfWeek Kind { get; set; }

        public DateTime Born { get; set; }

        public Range Levels { get; set; }

        public List<Pet>? Friends { get; set; }

        public IBinSerializable? Friend { get; set; }

        public Dictionary<Tag, long>? ByTag { get; set; }

        public Tag Tag { get; set; } = new("");

        public float? Best { get; set; }

        public int[]? Spots { get; set; }

        public string? Note { get; set; }

        /// <summary>
        /// Has no setter, so a reader has nothing to assign; the copy gets it through Level.
        /// </summary>
        public int Age => Level;

        [BinIgnore]
        public string Secret { get; set; } = "new";
    }

    /// <summary>
    /// Carries neither the attribute nor the interface, yet its property is written as part of
    /// Leaf.
    /// </summary>
    public class Branch
    {
        public int Inherited { get; set; }
    }

    [BinSerializable("00000002-0000-0000-0000-000000000000")]
    public sealed class Leaf : Branch, IBinSerializable
    {
        public int Open;

        public int Own { get; set; }
    }

    [BinSerializable("00000003-0000-0000-0000-000000000000")]
    public sealed class Odd : IBinSerializable
    {
        public double Number { get; set; }
    }

    public sealed class Stranger : IBinSerializable;

    /// <summary>
    /// Read must consume exactly what Write produced, or the members after a Tag would be read from
    /// the wrong place; the string's own length prefix ensures that.
    /// </summary>
    private sealed class TagSerializer : ValueSerializer<Tag>
    {
        public override void Write(Tag value, BinaryWriter writer) => writer.Write(value.Text);

        public override Tag Read(BinaryReader reader) => new(reader.ReadString());
    }
}
