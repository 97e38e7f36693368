using RuvAzor.Data;

namespace DataModelTests.Profile;

public class ActivityTests
{
    private const long Start = 1_000_000_000;
    private const long End = Start + 600 * TimeSpan.TicksPerSecond;

    [Theory]
    [InlineData(Start - 1, null, false, false)]
    [InlineData(Start, null, false, true)]
    [InlineData(End, null, false, true)]
    [InlineData(End + 1, null, false, false)]
    [InlineData(End + 1, null, true, true)]
    [InlineData(Start, 0, false, false)]
    [InlineData(End + 1, 2, false, true)]
    public void An_item_acts_for_its_time_or_its_number_of_uses(long now, int? uses, bool isInfinite, bool expected)
    {
        var item = new ConsumableItemInfo { StartActionTimeUTC = Start, EndActionTimeUTC = End, IsInfiniteDuration = isInfinite };
        if (uses != null)
            item.ActivationsBased = new ActivationsBasedItemInfo { RemainingActivationsCount = uses.Value };
        Assert.Equal(expected, item.IsActive(now));
    }

    [Theory]
    [InlineData(LongBonusType.IncreasedCatchingTime, 600, End, true)]
    [InlineData(LongBonusType.IncreasedCatchingTime, 600, End + 1, false)]
    [InlineData(LongBonusType.IncreasedCatchingTime, 600, Start - 1, false)]
    [InlineData(LongBonusType.DoubleCatchingReward, 1, End + 1, true)]
    [InlineData(LongBonusType.DoubleCatchingReward, 0, Start, false)]
    [InlineData(LongBonusType.None, 600, Start, false)]
    public void A_long_bonus_lasts_for_its_seconds_or_its_uses(LongBonusType type, int counter, long now, bool expected)
    {
        var bonus = new LongBonusInfo
        {
            LongBonusState = LongBonusState.ActivatedBonus,
            LongBonusType = type,
            ActivationTimeUTC = Start,
            ActivityCounter = counter,
        };
        Assert.Equal(expected, bonus.IsBonusActive(now));
        bonus.LongBonusState = LongBonusState.Visible;
        Assert.False(bonus.IsBonusActive(now));
    }

    [Fact]
    public void The_state_of_a_long_bonus_ends_after_its_last_tick_and_never_at_time_zero()
    {
        var bonus = new LongBonusInfo { LongBonusState = LongBonusState.Visible, EndStateTimeUTC = End };
        Assert.True(bonus.IsVisible(End) && !bonus.IsOutStateTime(End));
        Assert.True(!bonus.IsVisible(End + 1) && bonus.IsOutStateTime(End + 1));
        Assert.False(bonus.IsInCooldown(End));
        bonus.EndStateTimeUTC = -1;
        Assert.False(bonus.IsVisible(0) || bonus.IsOutStateTime(0));
    }

    [Fact]
    public void Only_a_running_contract_expires()
    {
        var contract = new ContractItemInfo { State = QuestState.Active, ExpirationTimeTicks = End };
        Assert.False(contract.IsExpired(End));
        Assert.True(contract.IsExpired(End + 1));
        Assert.Contains("State=Active", $"{contract}", StringComparison.Ordinal);
        contract.State = QuestState.Completed;
        Assert.False(contract.IsExpired(End + 1));
    }
}
