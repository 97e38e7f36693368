using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What is in effect for the player: items in use, events, gifts and bonuses. What is merely owned is a resource.</summary>
[BinSerializable("fce8d066-5d00-4efd-937b-30d040d46c8b")]
public class ProfileItems
{
    /// <summary>The number of the next bait that the player puts out.</summary>
    public int NextId { get; set; } = 1;

    public List<ConsumableItemInfo> ActiveItems { get; set; } = new(3);

    public List<PlayerEventInfo> PlayerEvents { get; set; } = new(2);

    public long LastAdsGiftTimeUTC { get; set; }

    public AdsGiftInfo? AdsGift { get; set; }

    public LongBonusInfo? LongBonus { get; set; }

    public AmuletBonusInfo? AmuletBonus { get; set; }

    public long AdsPrizeDataRef { get; set; }

    public long NextAdsPrizeTimeUTC { get; set; }

    public int FreeSearchingAttempts { get; set; }

    public long NextSearchingAttemptsTimeUTC { get; set; }

    /// <summary>The item of a kind that acts now. It is asked for in each frame, so this leaves no garbage.</summary>
    public ConsumableItemInfo? FindInEffect(ConsumableItemType type, long nowUtc)
    {
        foreach (var item in ActiveItems)
        {
            if (item.Type == type && item.IsActive(nowUtc))
                return item;
        }

        return null;
    }

    /// <summary>The player is a VIP as long as such an item acts.</summary>
    public ConsumableItemInfo? FindVip(long nowUtc) => FindInEffect(ConsumableItemType.VIP, nowUtc);
}
