/*
 * Tests independent helpers: the delimited text parser, the tag replacement in descriptions, the
 * combination generator, compression and the packing of numbers. Each test stands alone and shares
 * no state.
 */
using LibCore.Utils;

namespace CoreTests.Toolbox;

public class ToolboxTests
{
    /// <summary>
    /// In the expected text "|" parts fields and "/" parts records. The second case skips the blank
    /// line, drops the spaces before c but keeps the one after it; a quote inside an unquoted field
    /// stays as it is.
    /// </summary>
    [Theory]
    [InlineData("a;\"b;c\";\"d\"\"e\"", "a|b;c|d\"e")]
    [InlineData("a;b\r\n\n  c ;\n", "a|b/c |")]
    [InlineData("\"two\r\nlines\";x\"y\"", "two\r\nlines|x\"y\"")]
    [InlineData("", "")]
    public void Delimited_text_becomes_records(string text, string expected) =>
        Assert.Equal(expected, CsvParser.Parse(text, ';', '"').Select(x => x.JoinToString("|")).JoinToString("/"));

    [Fact]
    public void The_head_is_read_before_the_tail()
    {
        var (head, tail) = CsvParser.ParseHeadAndTail(new StringReader("h\n1\n2"), ',', '"');
        Assert.Equal(["h"], head!);
        Assert.Equal(["1", "2"], tail.Select(x => x[0]));
    }

    /// <summary>
    /// A bracketed word is trimmed, lower-cased and made bold, even when the bracket is never
    /// closed. [sign] vanishes, and the two spaces before it shrink to one.
    /// </summary>
    [Theory]
    [InlineData("Deal [ $DMG ] damage[/n]now", "Deal <b>$dmg</b> damage\nnow")]
    [InlineData("[b]x[/b]  [sign]y", "<b>x</b> y")]
    [InlineData("end [abc", "end <b>abc</b>")]
    [InlineData("left [] alone", "left [] alone")]
    public void Tags_become_bold(string text, string expected) =>
        Assert.Equal(expected, new DefaultDescriptionParser().ReplaceValues(text).ReplaceLineEndings("\n"));

    [Fact]
    public void Combinations_come_in_order_in_one_array()
    {
        var pairs = CombinationsFast.CombinationsKN("abcd".ToArray(), 2);
        Assert.Equal("ab ac ad bc bd cd", pairs.Select(x => new string(x)).JoinToString(" "));
        // Arrays compare by reference, so one distinct item means the same array is refilled each
        // time. Callers who keep a combination must copy it, as new string(x) does above.
        Assert.Single(pairs.Distinct());
        Assert.Throws<ArgumentException>(() => CombinationsFast.CombinationsKN([1, 2], 3).First());
    }

    [Fact]
    public void Bytes_and_numbers_are_packed()
    {
        byte[] data = new byte[500];
        Assert.Equal(data, CompressionUtils.Decompress(CompressionUtils.Compress(data)));
        Assert.Throws<InvalidDataException>(() => CompressionUtils.Decompress([7, 7, 7]));
        // Only the low 16 bits of each part count, so 65536 + 4 unpacks as 4.
        Assert.Equal([-1, 2, 3, 4], ConvertUtils.ToShortArray(ConvertUtils.ToLong(-1, 2, 3, 65536 + 4)));
        Assert.Equal(-32768, ConvertUtils.ToLong(0, 0, 0, 0x8000));
    }
}
