/*
 * Pins down how the small helpers behave at their edges: collections, number conversion,
 * enumerations, text checks and encryption. Most tests call a helper with literal values and
 * compare the result. Marks and Small exist for the enumeration test, and Counting replaces chance
 * in the shuffle test. Tests that need the log or a running game go through TestGame.Run.
 */
using System.Text;
using LibCore.Utils;

namespace CoreTests.Helpers;

public class HelperTests
{
    [Flags]
    private enum Marks
    {
        None = 0,
        A = 1,
        B = 2,
        /// <summary>
        /// A second name for the value 2, so that names and distinct values differ in number.
        /// </summary>
        AlsoB = 2,
    }

    private enum Small : byte
    {
        One = 1,
    }

    [Fact]
    public void The_helpers_bind_beside_those_of_the_platform()
    {
        // The run 1, 2, 3 starts at index 2, after a false start at index 0 that breaks off at its
        // third element.
        Assert.True(new[] { 1, 2, 1, 2, 3 }.Contains([1, 2, 3]));
        Assert.False(new[] { 1, 2 }.Contains([1, 2, 3]));
        Assert.Equal([1, 2, 3], new[] { 1, 2 }.Append(3));
        Assert.Equal("Hello", "Hello, world".Take(5));
        Assert.Equal(1, new List<string> { "a", "b" }.IndexOf(x => x == "b"));
        Assert.Equal("x", new Dictionary<int, string> { [3] = "x" }.FirstOrDefault(3));
        Assert.Equal("a", StringExtensions.Replace("a", "", "b", StringComparison.InvariantCultureIgnoreCase));
        Assert.Equal("<tag>!", StringExtensions.Replace("$(Name)!", "$(NAME)", "<tag>", StringComparison.InvariantCultureIgnoreCase));
    }

    [Fact]
    public void A_shuffle_draws_once_for_every_element()
    {
        var bounds = new List<int>();
        int[] numbers = [1, 2, 3, 4];
        numbers.Shuffle(new Counting(bounds));
        Assert.Equal([4, 3, 2, 1], bounds);
        // This fits a swap of each place, from the first on, with the last one: 4,2,3,1, then
        // 4,1,3,2, then 4,1,2,3. The fourth draw changes nothing.
        Assert.Equal([4, 1, 2, 3], numbers);
    }

    [Fact]
    public void Lists_give_out_their_ends()
    {
        List<int> list = [1, 2, 3];
        // Without a match the default 0 comes back and the list stays whole. The tuple is
        // evaluated from left to right, so Count is read after the attempt.
        Assert.Equal((0, 3), (list.RemoveFirst(x => x > 5), list.Count));
        Assert.Equal((1, 3), (list.RemoveFirst(), list.RemoveLast()));
        list.Clear();
        // An empty list throws even when a condition is given, unlike a list without a match.
        Assert.Equal("List is empty!", Assert.Throws<IndexOutOfRangeException>(() => list.RemoveLast(_ => false)).Message);
    }

    [Fact]
    public void Numbers_travel_in_bytes_and_texts()
    {
        // The highest byte comes first: 258 is 1 * 256 + 2. Below, a ninth that fills no whole
        // number is dropped, and 255, 254 is read with its sign as -2.
        Assert.Equal([0, 0, 1, 2], new[] { 258 }.ToByteArray());
        Assert.Equal([258], new byte[] { 0, 0, 1, 2, 9 }.ToIntArray());
        Assert.Equal([-2], new byte[] { 255, 254 }.ToShortArray());
        Assert.Equal([1, 2, 3], "1,,2, 3".SplitIntArray(','));
        // One entry that is no number empties the whole result, while the empty entry above is
        // only skipped.
        Assert.Empty("1,x,3".SplitLongArray(','));
    }

    [Fact]
    public void Everything_starts_before_anything_is_awaited() => TestGame.Run(async () =>
    {
        // Both elements wait for this gate, which opens only when the second is selected. Awaiting
        // the first before selecting the second would never end.
        var gate = new TaskCompletionSource<int>();
        var all = new[] { 1, 2 }.SelectToArrayAsync(x =>
        {
            if (x == 2)
                gate.SetResult(7);
            return gate.Task;
        });
        Assert.Equal("7,7", (await all).JoinToString(","));
    });

    [Fact]
    public void Enumerations_read_names_freely_and_numbers_strictly()
    {
        Assert.Equal((Marks)99, Enums.ToEnum<Marks>(" 99 "));
        Assert.Equal(Marks.A | Marks.B, Enums.ToEnum<Marks>("a, b", ignoreCase: true));
        Assert.Equal("Unknown enum (Marks) value: ''", Assert.Throws<InvalidOperationException>(() => Enums.ToEnum<Marks>("")).Message);
        // A number must be a defined value, so 3 is refused although A and B together make it; as
        // text, even 99 is accepted.
        Assert.Throws<InvalidOperationException>(() => Enums.ToEnum<Marks>(3));
        // Cut down to a byte, 257 would be 1 and pass as One, so the check has to come before the
        // cast.
        Assert.Throws<InvalidOperationException>(() => Enums.ToEnum<Small>(257));
        Assert.Equal((4, 4), (Enums.Count<Marks>(), Enums.Values<Marks>().Length));

        var both = Marks.A.With(Marks.B);
        Assert.True(both.Has(Marks.A) && both.Has(Marks.None) && !Marks.A.Has(both));
        Assert.Equal(Marks.B, both.Modify(false, Marks.A));
        // Small has no Flags attribute, so Has denies even its own value and With throws.
        Assert.False(Small.One.Has(Small.One));
        Assert.Throws<ArgumentException>(() => Small.One.With(Small.One));
    }

    [Theory]
    [InlineData("Мирон", true)]
    [InlineData("Zoë7", true)]
    [InlineData("7up", false)]
    [InlineData("two words", false)]
    [InlineData("under_score", false)]
    [InlineData("αβγ", false)]
    [InlineData("a×b", false)]
    [InlineData("a\uDC00", false)]
    [InlineData("", false)]
    public void Words_have_letters_of_few_scripts(string word, bool fits) => Assert.Equal(fits, CharCheck.CheckWordCharacters(word));

    /// <summary>
    /// The dots count towards the length: 7 leaves four characters and three dots. With 3 there is
    /// no room for both, so the text is just cut.
    /// </summary>
    [Theory]
    [InlineData(7, "0123...")]
    [InlineData(3, "012")]
    [InlineData(10, "0123456789")]
    public void Long_texts_end_in_dots(int length, string expected) => Assert.Equal(expected, "0123456789".ClampWithEllepsis(length));

    [Fact]
    public void What_is_encrypted_can_be_read_with_its_key_only() => TestGame.Run(game =>
    {
        CryptographyUtils.GenerateAESKeyAndIV(out byte[] key, out byte[] iv);
        byte[] cipher = CryptographyUtils.AESEncrypt("", key, iv)!;
        // Padding fills the text up to one whole block of 16 bytes.
        Assert.Equal(16, cipher.Length);
        Assert.Equal("", CryptographyUtils.AESDecrypt(cipher, key, iv));
        Assert.Null(CryptographyUtils.AESEncrypt("x", key[..15], iv));
        Assert.Null(CryptographyUtils.AESDecrypt(cipher[..15], key, iv));
        // The short key and the incomplete block each give null and one line in the log, not an
        // exception.
        Assert.Equal(2, game.Log.Lines.Count(x => x.Contains("cryption failure!!!", StringComparison.Ordinal)));

        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", CryptographyUtils.CreateSaltedMD5Hash("", ""));
        // The second argument is hashed before the first, and what the builder held before does
        // not enter the hash.
        Assert.Equal(CryptographyUtils.MD5Encode(new StringBuilder("old"), "ab"), CryptographyUtils.CreateSaltedMD5Hash("b", "a"));
    });

    /// <summary>
    /// Notes each bound it is asked for and returns the highest number allowed, which makes the
    /// order after a shuffle predictable.
    /// </summary>
    private sealed class Counting(List<int> bounds) : Random(0)
    {
        public override int Next(int maxValue)
        {
            bounds.Add(maxValue);
            return maxValue - 1;
        }
    }
}
