using Newtonsoft.Json;
using RuvAzor.Data;

namespace DataModelTests.Rewards;

public class RandomItemContainerTests
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(250, 1)]
    [InlineData(251, 2)]
    [InlineData(750, 2)]
    [InlineData(751, 3)]
    public void The_roll_picks_by_weight(int roll, long picked)
    {
        var items = JsonConvert.DeserializeObject<RandomItemContainer>(
            """[{ "DataRef": 1, "Weight": 0.25 }, { "DataRef": 2, "Weight": 0.5 }, { "DataRef": 3, "Weight": 0.0001 }]""")!;
        var dice = new Dice(roll);
        Assert.Equal(picked, items.RandomItem(dice)!.DataRef);
        Assert.Equal(752, dice.Sides);
    }

    [Fact]
    public void Nothing_comes_out_of_an_empty_choice_or_a_roll_beyond_it()
    {
        Assert.Null(new RandomItemContainer().RandomItem(new Dice(0)));
        Assert.Null(new RandomItemContainer { WeightSumm = 5, Items = [new() { NormalizedWeight = 1 }] }.RandomItem(new Dice(2)));
        Assert.Throws<FormatException>(() => JsonConvert.DeserializeObject<RandomItemContainer>("7"));
    }

    private sealed class Dice(int roll) : Random(0)
    {
        public int Sides { get; private set; }

        public override int Next(int maxValue)
        {
            Sides = maxValue;
            return roll;
        }
    }
}
