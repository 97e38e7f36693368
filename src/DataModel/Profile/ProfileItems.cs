using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("fce8d066-5d00-4efd-937b-30d040d46c8b")]
public class ProfileItems
{
    public int NextId { get; set; }

    public List<ConsumableItemInfo> ActiveItems { get; set; } = [];

    public List<PlayerEventInfo> PlayerEvents { get; set; } = [];

    public long LastAdsGiftTimeUTC { get; set; }

    public AdsGiftInfo? AdsGift { get; set; }

    public LongBonusInfo? LongBonus { get; set; }

    public AmuletBonusInfo? AmuletBonus { get; set; }

    public long AdsPrizeDataRef { get; set; }

    public long NextAdsPrizeTimeUTC { get; set; }

    public int FreeSearchingAttempts { get; set; }

    public long NextSearchingAttemptsTimeUTC { get; set; }
}
