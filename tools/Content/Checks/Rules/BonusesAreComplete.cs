using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>What the windows of the daily bonus, the adverts and the long bonuses count on.</summary>
public sealed class BonusesAreComplete : IContentCheck
{
    private const int GiftSlots = 3;

    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        int days = data.Settings.DailyBonusRewardsAmountInOneCircle, circles = data.Settings.DailyBonusRewardCirclesAmount;
        if (days < 1 || data.DailyBonuses.Length < days * circles)
            yield return new Fault(data.Settings, $"{data.DailyBonuses.Length} daily bonuses for {circles} circles of {days}");
        for (int i = 0; i < data.DailyBonuses.Length; i++)
        {
            if (data.DailyBonuses[i].Item == null || (days > 0 && i % days == days - 1 && data.DailyBonuses[i].VIPItem == null))
                yield return new Fault(data.DailyBonuses[i], "needs an Item, and on the last day of a circle a VIPItem");
        }

        foreach (var gift in data.AdsGifts.Where(x => x.Slots.Length != GiftSlots))
            yield return new Fault(gift, $"needs exactly {GiftSlots} slots");
        if (data.AdsPrizes is not [{ RandomTimePeriodHours.min: > 0 }, ..])
            yield return new Fault(data.Settings, "needs an advert prize with a time");
        if (data.Settings.LongBonusesSettings.AvailableToPlayer && data.LongBonuses.Select(x => x.LongBonusType).Distinct().Count() < 2)
            yield return new Fault(data.Settings, "needs a long bonus of each kind");
    }
}
