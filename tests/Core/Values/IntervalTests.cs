/*
 * Covers the value types for intervals, points and globe coordinates, along with the rounding and
 * random helpers of MathEx. Where a draw has to be predictable, the nested Fixed class replaces
 * the random fraction with a chosen number.
 */
namespace CoreTests.Values;

public class IntervalTests
{
    [Fact]
    public void Reading_an_interval_puts_it_in_order_and_comparing_does_not()
    {
        // The initializer sets the fields directly and so skips the sorting done by the
        // constructor. IsInRange sorts the stored value in place, which is why the same comparison
        // fails before it and succeeds after; the order of these lines matters.
        var stored = new Range { min = 7, max = 3 };
        Assert.False(stored.IsZero);
        Assert.NotEqual(new Range(3, 7), stored);
        Assert.True(stored.IsInRange(3));
        Assert.Equal(new Range(3, 7), stored);

        var range = new Range(5, 2);
        // Both ends count, so 2 to 5 has length 4; the middle, 3.5, becomes 4.
        Assert.Equal((4, 4), (range.Length, range.GetMiddle()));
        Assert.Equal("[2, 5]", range.ToString());
    }

    [Fact]
    public void Fractions_and_steps_stay_inside()
    {
        Assert.Equal(0.5f, new RangeF(1, 3).GetK(2));
        // An interval of zero width gives 0 and avoids a division by zero.
        Assert.Equal(0, new RangeF(2, 2).GetK(5));
        // The step is shortened to what still fits: from 9 only 1 is left up to 10, and from 1
        // only -1 down to 0.
        Assert.Equal((1, -1), (new RangeF(0, 10).ClampDelta(9, 3), new RangeF(0, 10).ClampDelta(1, -3)));
        var random = new Random(3);
        // Draws land on multiples of the step, so 10 can appear although the interval starts at
        // 15. A step of 0 gives 0.
        var drawn = Enumerable.Range(0, 200).Select(_ => new Range(15, 42).GetRandom(random, 10)).ToHashSet();
        Assert.Equal([10, 20, 30, 40], drawn.Order());
        Assert.Equal(0, new Range(15, 42).GetRandom(random, 0));
    }

    [Fact]
    public void Halves_go_to_the_even_neighbour_and_floor_cuts()
    {
        Assert.Equal([0, 2, 2, -2], new[] { 0.5f, 1.5f, 2.5f, -2.5f }.Select(MathEx.RoundToInt));
        // FloorToInt cuts towards zero, so -1.5 gives -1 where Math.Floor would give -2, and Frac
        // keeps the sign.
        Assert.Equal((-1, -0.25f), (MathEx.FloorToInt(-1.5f), MathEx.Frac(-1.25f)));
    }

    [Fact]
    public void Draws_use_a_rounded_fraction()
    {
        Assert.Equal(25, new Fixed(0.25).RandomRange(0, 100, 10));
        Assert.Equal(0, new Fixed(0.5).RandomRange(0, 1));
        // The bounds may come in either order, and the larger one can be reached.
        Assert.Equal(10, new Fixed(0.999999999).RandomRange(10, 0));
        // With equal bounds the fraction has no influence, so even NaN gives 5.
        Assert.Equal(5, new Fixed(double.NaN).RandomRange(5, 5));
        // The weights are 0, 2 and 1. Half of their sum is 1.5, which falls into the share of b,
        // from 0 to 2. When all weights are zero nothing is chosen.
        Assert.Equal("b", MathEx.RandomWeight(["a", "b", "c"], new Fixed(0.5), x => x == "c" ? 1 : x == "b" ? 2 : 0));
        Assert.Null(MathEx.RandomWeight(["a"], new Fixed(0), _ => 0));
    }

    [Fact]
    public void Points_turn_counter_clockwise_and_are_ordered_only_when_both_parts_are()
    {
        var turned = Position2.axisX.GetRotatedDeg(90);
        Assert.Equal((0, 1), (Math.Round(turned.x, 6), Math.Round(turned.y, 6)));
        // One part is smaller and the other larger, so both comparisons are false; a failed >=
        // therefore does not imply <.
        Assert.False(new Position2f(1, 3) >= new Position2f(2, 2) || new Position2f(1, 3) <= new Position2f(2, 2));
        Assert.Equal(5, Position2.Distance(new Position2(1, 1), new Position2(4, 5)));
    }

    /// <summary>
    /// Going past a pole comes down on the other side: 95 becomes 180 - 95 = 85, and the longitude
    /// turns by 180, from 10 to 190, which is -170. Longitude 180 is written as -180.
    /// </summary>
    [Theory]
    [InlineData(95, 10, 85, -170)]
    [InlineData(-95, -170, -85, 10)]
    [InlineData(10.123456789, 180, 10.123456789, -180)]
    [InlineData(0, 539, 0, 179)]
    [InlineData(270, 0, -90, 0)]
    public void Places_stay_on_the_globe(double latitude, double longitude, double expectedLatitude, double expectedLongitude)
    {
        var place = new GlobalCoordinates(latitude, longitude);
        Assert.Equal((expectedLatitude, expectedLongitude), (place.Latitude, place.Longitude));
    }

    private sealed class Fixed(double value) : Random(0)
    {
        public override double NextDouble() => value;
    }
}
