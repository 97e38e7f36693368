/*
 * Pins down the binary format of FastSerializer and how it behaves on damaged input. Each Record
 * describes its layout in one Fields method, where every call takes the current value and returns
 * the one to keep, so the same code serves writing and reading. The tests compare exact bytes,
 * send a filled record there and back, then feed in truncated, altered and deeply nested documents
 * and watch the exception type and the memory allocated. The nested record classes at the end
 * supply the shapes these tests need.
 */
using LibCore.Serialization;

namespace CoreTests.Serialization;

public class FastSerializerTests
{
    /// <summary>
    /// xUnit creates a new instance for each test, so Init runs before every one of them.
    /// </summary>
    public FastSerializerTests() => FastSerializer.Init(false);

    [Fact]
    public void The_bytes_are_these()
    {
        // 0100 is version 1 as a little-endian 16-bit number, and 00 marks an absent record.
        Assert.Equal("010000", Convert.ToHexString(FastSerializer.SerializeStatic<Everything>(null)));
        Assert.Null(FastSerializer.DeserializeAbstract<Shape>([1, 0, 0]));
        // After the version come the presence flags of Holder and Shape, then the type id, whose
        // first three groups are stored little-endian, then Side as 05000000, and last the flag of
        // the absent inner Holder.
        Assert.Equal(
            "0100" + "01" + "01" + "443322116655887799AABBCCDDEEFF00" + "05000000" + "00",
            Convert.ToHexString(FastSerializer.SerializeStatic(new Holder { Shape = new Square { Side = 5 } })));
    }

    [Fact]
    public void Every_field_comes_back()
    {
        var written = Everything.Filled();
        byte[] bytes = FastSerializer.SerializeStatic(written);
        // Three extra bytes follow the document; the reader stops after the last field and does
        // not object to them.
        var read = FastSerializer.DeserializeStatic<Everything>([.. bytes, 1, 2, 3])!;

        Assert.Equal(new Range(2, 5), read.Range);
        // The interval was written with its ends reversed and came back sorted, so the source
        // takes the sorted one before both are serialized and compared as bytes. That comparison
        // covers all fields without needing equality on the nested classes.
        written.Range = read.Range;
        Assert.Equal(FastSerializer.SerializeStatic(written), FastSerializer.SerializeStatic(read));
        Assert.Equal(DateTimeKind.Utc, read.Date.Kind);
        Assert.Equal(written.Date, read.Date);
        // Friday is 5 and Monday is 1, so this order is the order of insertion and not of the enum
        // values.
        Assert.Equal([DayOfWeek.Friday, DayOfWeek.Monday], read.ByDay!.Keys);
        Assert.Equal(5, Assert.IsType<Square>(read.Shapes![0]).Side);
        Assert.Null(read.Missing);
        Assert.Empty(read.Empty!);
        // Filled leaves Text null and it returns as an empty string, while the null array Missing
        // stays null.
        Assert.Equal("", read.Text);
    }

    [Fact]
    public void Cut_and_bent_documents_fail_in_one_way_and_ask_for_little_memory()
    {
        byte[] good = FastSerializer.SerializeStatic(Everything.Filled());
        // Every strict prefix is tried, starting with the empty one; each must fail with the
        // serializer's own exception and not with an end-of-stream or index error.
        for (int cut = 0; cut < good.Length; cut++)
            Assert.Throws<BinSerializationException>(() => FastSerializer.DeserializeStatic<Everything>(good[..cut]));

        // The counter belongs to the current thread, so tests running in parallel do not disturb
        // the measurement.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int at = 0; at < good.Length; at++)
        {
            byte[] bent = [.. good];
            // Flipping the low seven bits always changes the byte. In the top byte of a count, 00
            // becomes 7F and announces over two billion elements, which is why memory is measured
            // as well.
            bent[at] ^= 0x7F;
            // Any other exception type escapes the catch and fails the test.
            try
            {
                FastSerializer.DeserializeStatic<Everything>(bent);
            }
            catch (BinSerializationException)
            {
                // Refused; what is accepted is only another value.
            }
        }

        // Allows about 100,000 bytes for each altered document, as there is one document per byte
        // of the good one.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, good.Length * 100_000L);
    }

    [Fact]
    public void Nothing_nests_deep_enough_to_kill_the_game()
    {
        // After the version, each 1 is a presence flag that opens one more Nest, so unchecked
        // recursion would go five million levels deep and overflow the stack, which .NET cannot
        // catch.
        byte[] deep = [1, 0, .. Enumerable.Repeat((byte)1, 5_000_000)];
        Assert.Throws<BinSerializationException>(() => FastSerializer.DeserializeStatic<Nest>(deep));
        // Two version bytes and 64 flags, closed by a 0, make 64 nested records; that depth must
        // still be accepted.
        Assert.NotNull(FastSerializer.DeserializeStatic<Nest>([.. deep[..66], 0]));
    }

    /// <summary>Each list announces as many elements as there are bytes left, and the first of them holds the next list.</summary>
    [Fact]
    public void Lists_inside_lists_ask_for_little_memory()
    {
        // The stream wraps a fixed array of zeros, so Length stays at 1,000,000 whatever is
        // written into it.
        var document = new MemoryStream(new byte[1_000_000]);
        using var writer = new BinaryWriter(document);
        writer.Write((short)FastSerializer.Version);
        writer.Write(true);
        for (int i = 0; i < 1000; i++)
        {
            // The count equals the bytes left after its own four. The first is written at position
            // 3, so it is 1,000,000 - 3 - 4 = 999,993.
            writer.Write((int)(document.Length - document.Position - sizeof(int)));
            writer.Write(true);
        }

        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<BinSerializationException>(() => FastSerializer.DeserializeStatic<Tree>(document));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
    }

    /// <summary>
    /// The version is a signed 16-bit number, hence -1 for FFFF. In the last case the version and
    /// presence flag are valid, so the failure comes from the type id lookup.
    /// </summary>
    [Theory]
    [InlineData("0200", "Version mismatch: required 1 but found 2")]
    [InlineData("FFFF", "Version mismatch: required 1 but found -1")]
    [InlineData(
        "010001" + "010000000000000000000000000000FF",
        "Error reading type uid=00000001-0000-0000-0000-0000000000ff not found in type map (missing [BinSerializable] on class?)")]
    public void The_reason_is_told(string hex, string message)
    {
        var failure = Assert.Throws<BinSerializationException>(
            () => FastSerializer.DeserializeAbstract<Shape>(Convert.FromHexString(hex)));
        Assert.Equal(message, failure.Message);
    }

    [Fact]
    public void Only_named_values_of_an_enumeration_pass()
    {
        // DayOfWeek runs from 0 to 6, so 7 is the first undefined value. Reading and writing
        // refuse it with different exception types.
        using var reader = new BinaryReader(new MemoryStream([7, 0, 0, 0]));
        Assert.Equal("Unknown enum (DayOfWeek) id: '7'", Assert.Throws<InvalidOperationException>(() => reader.ReadEnum<DayOfWeek>()).Message);
        using var writer = new BinaryWriter(new MemoryStream());
        Assert.Equal(
            "value '7' is not defined in enum DayOfWeek",
            Assert.Throws<ArgumentException>(() => writer.WriteEnum((DayOfWeek)7)).Message);
    }

    [Fact]
    public void Versions_become_numbers_and_texts()
    {
        // Each part takes three decimal digits: 1 * 1,000,000 + 2 * 1,000 + 3. An empty text
        // counts as 0, but an empty part between dots is an error.
        Assert.Equal(1002003, Versions.StringToVersion("1.2.3"));
        Assert.Equal(0, Versions.StringToVersion(""));
        Assert.Throws<FormatException>(() => Versions.StringToVersion("1..2"));
        Assert.Equal("1-1.0.12", Versions.BuildProtocolString("1.0.12"));
    }

    public abstract class Shape : Record, IAbstractSerializable;

    /// <summary>
    /// The id is part of the written bytes, so changing it breaks the expected hex in
    /// The_bytes_are_these.
    /// </summary>
    [BinSerializable("11223344-5566-7788-99aa-bbccddeeff00")]
    public sealed class Square : Shape
    {
        public int Side { get; set; }

        protected override void Fields(FieldStream f) => Side = f.Int32(Side);
    }

    private sealed class Holder : Record
    {
        public Shape? Shape { get; set; }

        protected override void Fields(FieldStream f)
        {
            Shape = f.Abstract(Shape);
            // Adds the single 00 that closes the expected bytes; the returned value is not kept.
            f.Record<Holder>(null);
        }
    }

    /// <summary>
    /// One level costs exactly one byte, its presence flag, so the nesting depth equals the number
    /// of leading ones.
    /// </summary>
    private sealed class Nest : Record
    {
        private Nest? inner;

        protected override void Fields(FieldStream f) => inner = f.Record(inner);
    }

    private sealed class Tree : Record
    {
        private List<Tree>? branches;

        protected override void Fields(FieldStream f) => branches = f.List(branches);
    }

    /// <summary>
    /// Holds a field for each of many FieldStream methods, so a new kind of field can be covered by
    /// adding a property, a value in Filled and a line in Fields.
    /// </summary>
    private sealed class Everything : Record
    {
        public Range Range { get; set; }

        public DateTime Date { get; set; }

        public string? Text { get; set; }

        public int? Optional { get; set; }

        public Dictionary<DayOfWeek, Square>? ByDay { get; set; }

        public Dictionary<long, Shape>? ByNumber { get; set; }

        public Shape[]? Shapes { get; set; }

        public List<Square>? Squares { get; set; }

        public int[]? Missing { get; set; }

        public long[]? Empty { get; set; }

        public string[]? Texts { get; set; }

        public float[]? Floats { get; set; }

        public DayOfWeek[]? Days { get; set; }

        /// <summary>
        /// Range is set through its fields because the constructor would sort the ends. Text and
        /// Missing are left out so that a null string and a null array are written too.
        /// </summary>
        public static Everything Filled() => new()
        {
            Range = new Range { min = 5, max = 2 },
            Date = new DateTime(2026, 3, 4, 5, 6, 7, DateTimeKind.Utc),
            Optional = 8,
            ByDay = new() { [DayOfWeek.Friday] = new Square { Side = 1 }, [DayOfWeek.Monday] = new Square { Side = 2 } },
            ByNumber = new() { [-1] = new Square { Side = 3 } },
            Shapes = [new Square { Side = 5 }],
            Squares = [new Square { Side = 6 }],
            Empty = [],
            Texts = ["", new string('ы', 100)],
            Floats = [1.5f, float.NaN],
            Days = [DayOfWeek.Sunday, DayOfWeek.Saturday],
        };

        /// <summary>
        /// The order of these calls is the order of the bytes; nothing in the document names a
        /// field.
        /// </summary>
        protected override void Fields(FieldStream f)
        {
            Range = f.Range(Range);
            Date = f.DateTime(Date);
            Text = f.Text(Text);
            Optional = f.Optional(Optional, static (s, x) => s.Int32(x));
            ByDay = f.Dictionary(ByDay);
            ByNumber = f.AbstractDictionary(ByNumber);
            Shapes = f.AbstractArray(Shapes);
            Squares = f.List(Squares);
            Missing = f.Int32s(Missing);
            Empty = f.Int64s(Empty);
            Texts = f.Texts(Texts);
            Floats = f.Float32s(Floats);
            Days = f.Enums(Days);
        }
    }
}
